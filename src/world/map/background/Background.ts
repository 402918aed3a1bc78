import type { DisplayObject } from "@/engine";

/** A layer behind the figures, or a stack of them. It lies in the scene, in map pixels. */
export interface Background extends DisplayObject {
  /** Takes the top left corner of the view. */
  updateCamera(x: number, y: number): void;
}

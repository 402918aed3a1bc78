import { BaseMovePlugin, type MoveOptions } from "@/core/ui/plugins/BaseMovePlugin";
import type { DisplayObject } from "@/engine";

export interface ScaleOptions extends MoveOptions {
  /** The smallest scale, on both axes. */
  scaleX?: number;
}

/** Pulses an object between a base scale and one more, until it is disposed. */
export class BaseScalePlugin extends BaseMovePlugin<ScaleOptions> {
  protected override mover(target: DisplayObject, { scaleX = 0 }: Partial<ScaleOptions>): (swing: number) => void {
    return (swing) => {
      target.scaleX = target.scaleY = scaleX + Math.abs(swing);
    };
  }
}

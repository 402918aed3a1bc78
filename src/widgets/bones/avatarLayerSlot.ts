import { Slot } from "@/core/features/Slot";
import type { Container, DisplayObject } from "@/engine";

/** What skeletal figures need of the layer that holds the map's figures. */
export interface FigureLayer extends Container {
  register(view: DisplayObject): void;
  unregister(view: DisplayObject): void;
}

export const avatarLayerSlot = new Slot<FigureLayer>("avatar layer");

import { Slot } from "@/core/features/Slot";
import type { Container, DisplayObject } from "@/engine";

/** A figure as its layer sees it. */
export interface MapFigure extends DisplayObject {
  update(): void;
  hide(): void;
}

/** What skeletal figures need of the layer that holds the map's figures. */
export interface FigureLayer extends Container {
  register(view: MapFigure): void;
  unregister(view: MapFigure): void;
}

export const avatarLayerSlot = new Slot<FigureLayer>("avatar layer");

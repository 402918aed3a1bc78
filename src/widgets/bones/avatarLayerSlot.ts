import { Slot } from "@/core/features/Slot";
import type { Container, DisplayObject } from "@/engine";

/** A figure as its layer sees it. */
export interface MapFigure extends DisplayObject {
  update(): void;
  hide(): void;
}

/** What skeletal figures and effects need of the layer that holds the map's figures. */
export interface FigureLayer extends Container {
  register(view: MapFigure): void;
  unregister(view: MapFigure): void;
  /** Shows an effect and calls its `update` on every tick. */
  registerEffect(effect: { update(): void }): void;
  unregisterEffect(effect: { update(): void }): void;
  addEffect(effect: DisplayObject): void;
}

export const avatarLayerSlot = new Slot<FigureLayer>("avatar layer");

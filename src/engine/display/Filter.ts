import type { Filter as PixiFilter } from "pixi.js";
import type { BlendMode } from "./BlendMode";

/** An effect on a display object's picture. One filter may serve any number of objects. */
export interface Filter {
  /** @internal Asked for only when drawing, because a shader needs a browser. */
  renderFilter(blendMode: BlendMode): PixiFilter;
}

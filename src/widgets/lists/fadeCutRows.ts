import type { DisplayObject, Group, Scroller } from "@/engine";
import { clamp } from "@/engine/math";

type RowGroup = Group & { readonly rows: readonly DisplayObject[] };

interface Span {
  start: number;
  length: number;
}

/** How solid a thing is at the edge of a window: it has faded once half of it is cut off. */
export function solidity(thing: Span, window: Span): number {
  const end = Math.min(thing.start + thing.length, window.start + window.length);
  const shown = end - Math.max(thing.start, window.start);
  return clamp((2 * shown) / thing.length - 1, 0, 1);
}

/** Lets the lines of a log fade where its window cuts them, so that no half characters stand at its edges. */
export function fadeCutRows<S extends Scroller<RowGroup>>(log: S): S {
  const { viewport } = log;
  const fade = () => {
    const { scrollV: start, height: length, rows } = viewport;
    for (const row of rows) row.alpha = solidity({ start: row.y, length: row.height }, { start, length });
  };
  viewport.on("scroll", fade);
  viewport.on("contentResize", fade);
  return log;
}

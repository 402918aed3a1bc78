import type { Container } from "../display/Container";
import { guarded } from "../events/guarded";
import { drawQueue } from "../render/drawQueue";
import { ticker } from "../time/ticker";

/** Laying out may cause more of it (new rows, resize listeners); a view that never settles goes on next tick. */
const MAX_PASSES = 32;

const pending = new Set<Container>();

/** Has a group in sight laid out at the end of this tick, or before the next picture if that is sooner. */
export function scheduleLayout(group: Container): void {
  pending.add(group);
  ticker.afterTick(validateLayouts);
  drawQueue.add(validateLayouts);
}

/** Lays out everything in sight that is waiting for it. What is hidden asks again once it shows. */
export function validateLayouts(): void {
  for (let pass = 0; pass < MAX_PASSES && pending.size > 0; pass++) {
    for (const group of [...pending]) {
      pending.delete(group);
      if (group.visibleOnStage) guarded(() => group.settleLayout());
    }
  }
}

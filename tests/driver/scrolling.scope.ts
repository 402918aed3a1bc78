import { Scroller } from "@/engine";
import { currentStage } from "./page/currentStage";
import { shownWithin } from "./page/tree";

declare module "./page/scope" {
  interface Scope {
    scrollOn: typeof scrollOn;
  }
}

/** Of their height, so that rows at the edge are seen whole. */
const STEP = 0.8;
/** Of the longest lists, whose rows are much alike, so many parts are seen. */
const MOST_STEPS = 8;

/** Where each list was found, and how far it has been turned. Some turn back by themselves. */
const turned = new Map<Scroller, { from: number; to: number }>();

/** Turns every list on show to its next rows. Once there are none it turns all back, and answers false. */
export function scrollOn(): boolean {
  const scrollers = shownWithin(currentStage()).filter((it) => it instanceof Scroller);
  const hasTurned = scrollers.filter(turnOn).length > 0;
  if (!hasTurned) scrollBack();
  return hasTurned;
}

function turnOn(scroller: Scroller): boolean {
  const { scrollV, maxScrollV, height } = scroller;
  const { from, to } = turned.get(scroller) ?? { from: scrollV, to: scrollV };
  if (to >= maxScrollV) return false;
  const next = to + Math.max(STEP * height, (maxScrollV - from) / MOST_STEPS);
  scroller.scrollV = Math.min(maxScrollV, next);
  turned.set(scroller, { from, to: next });
  return true;
}

function scrollBack(): void {
  for (const [scroller, { from }] of turned) scroller.scrollV = from;
  turned.clear();
}

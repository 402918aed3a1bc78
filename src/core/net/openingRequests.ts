import type { DisplayObject } from "@/engine";
import type { WireData } from "./Transport";

/** By open view. */
const requests = new Map<DisplayObject, Set<WireData>>();
/** What runs now and opens a view, with the requests that are noted for it, if any are to be. */
let opening: { requests?: Set<WireData> } | undefined;

/**
 * Runs what opens a view or one of its pages, and notes what that asks the server for: should the session be lost before
 * the answer has come, the next one is asked again for as long as the view is open.
 */
export function noteOpening(view: DisplayObject, open: () => void): void {
  const own = requests.get(view) ?? new Set();
  runAs({ requests: own }, open);
  if (own.size === 0 || view.disposed || requests.has(view)) return;
  requests.set(view, own);
  view.own(() => requests.delete(view));
}

/**
 * For what a view asks anew by itself, and for what the next session would refuse: a deed that may be done already, and
 * questions about a fight, which ends with the session.
 */
export const leaveUnnoted = (ask: () => void): void => runAs(opening && {}, ask);

/** Answers whether a view opens with it. */
export function noteRequest(frame: WireData): boolean {
  opening?.requests?.add(frame);
  return opening !== undefined;
}

/** Whether an open view lacks the answer to that lost request. */
export const isAwaited = (frame: WireData): boolean => [...requests.values()].some((frames) => frames.has(frame));

function runAs(kind: typeof opening, run: () => void): void {
  const outer = opening;
  opening = kind;
  try {
    run();
  } finally {
    opening = outer;
  }
}

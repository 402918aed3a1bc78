import type { DisplayObject } from "@/engine";
import type { ReportBook } from "./ReportBook";

/** The key of the arrow's words ("" for none), and the `TipSide` on which they stand. */
export type Tip = readonly [textKey: string, side: number];

export interface Aim {
  /** The guide waits while this is missing, hidden or covered. */
  target: DisplayObject | undefined;
  tip: Tip;
  /** Its tap only clears the way, and the step is asked again. */
  detour?: boolean;
}

/**
 * Asked on every frame until it is over: by the tap on what it aims at, by answering "done", or "opened" if it has called
 * for one of the guide's screens.
 */
export type GuideStep = (reports: ReportBook) => Aim | "wait" | "done" | "opened" | "giveUp";

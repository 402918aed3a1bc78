// All checks of a screen in one call, which costs more than most of them.

import { dotFaults } from "../dots.scope";
import { labelFaults } from "../page/labelFaults";
import { scrollOn } from "../scrolling.scope";
import type { Target } from "../Target";
import { deadControls, doubledTips } from "../touches.scope";

declare module "../page/scope" {
  interface Scope {
    inspectScreen: typeof inspectScreen;
    inspectRows: typeof inspectRows;
  }
}

export interface Inspection {
  faults: string[];
  dotFaults: string[];
  /** Whether a list has been turned to its next rows, to be inspected in their turn. */
  scrolls: boolean;
}

interface Request {
  floating: readonly Target[];
  panels: readonly Target[];
  withDots: boolean;
}

/** What is wrong with the screen. Nothing while some red dots are still to be checked. */
export function inspectScreen({ floating, panels, withDots }: Request): Inspection | undefined {
  const dots = withDots ? dotFaults() : [];
  if (!dots) return undefined;
  const faults = [...labelFaults(floating), ...deadControls(panels), ...doubledTips()];
  return { faults, dotFaults: dots, scrolls: scrollOn() };
}

export function inspectRows(floating: readonly Target[]): Omit<Inspection, "dotFaults"> {
  return { faults: labelFaults(floating), scrolls: scrollOn() };
}

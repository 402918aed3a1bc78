import type { EventName } from "../events/DispatcherManager";

export interface RedDot {
  check(): boolean;
  /** When to check again. */
  readonly events: readonly EventName[];
  /** Names what it is on for now, where that can be several things. */
  causes?(): string[];
}

export function causesOf(dot: RedDot): string[] {
  if (dot.causes) return dot.causes();
  return dot.check() ? ["self"] : [];
}

/** Calls for as long as what it marks is there. */
export const LIT: RedDot = { check: () => true, events: [] };

/**
 * One dot for several: on while any of them is. What registers later comes as a function, as the dots are looked up only
 * when this one is checked, and their events when it is bound.
 */
export function anyDot(...dots: readonly (RedDot | (() => readonly RedDot[]))[]): RedDot {
  const all = () => dots.flatMap((dot) => (typeof dot === "function" ? dot() : dot));
  return {
    check: () => all().some((dot) => dot.check()),
    causes: () => all().flatMap((dot, index) => causesOf(dot).map((cause) => `${index}/${cause}`)),
    get events() {
      return [...new Set(all().flatMap(({ events }) => events))];
    },
  };
}

/** The same for several checks that change on the same events. */
export const dotOfChecks = (checks: readonly (() => boolean)[], events: readonly EventName[]): RedDot =>
  anyDot(...checks.map((check) => ({ check, events })));

/** The same dot, dark for as long as what it leads to is closed. */
export function dotWhile(isOpen: () => boolean, dot: RedDot): RedDot {
  return {
    check: () => isOpen() && dot.check(),
    causes: () => (isOpen() ? causesOf(dot) : []),
    get events() {
      return dot.events;
    },
  };
}

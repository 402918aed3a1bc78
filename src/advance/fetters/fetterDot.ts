/*
 * Derives the red dots of the fetters hub from the registered places. Each entry yields one dot at
 * most, and `fettersDot` joins them into one that is lit as soon as any of them is.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import type { RedDot } from "@/widgets/kit/Tab";
import { isTabRed } from "@/widgets/kit/tabRules";
import { fetterPlaces } from "./fetterPlaces";

/**
 * A system that is not open stays dark, whatever its fetters say.
 */
export const cardFetterDot = ({ dots, events }: CardManager): RedDot => ({
  check: () => dots.isOpen && dots.fetters(),
  events,
});

/** The dot of the way into the hub. Ask once all features have registered. */
export function fettersDot(): RedDot {
  const dots = fetterPlaces.values().flatMap((entry) => {
    if (typeof entry !== "function") return cardFetterDot(entry);
    const tab = entry();
    return tab.redDot ? { check: () => isTabRed({ key: 0, ...tab }), events: tab.redDot.events } : [];
  });
  // The checks are asked anew at each call, but the list of dots is fixed when it is made. The set
  // lists an event source shared by several dots once.
  return { check: () => dots.some((dot) => dot.check()), events: [...new Set(dots.flatMap(({ events }) => events))] };
}

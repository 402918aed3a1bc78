import type { RaceTypes } from "@/activity/races/raceTypes";
import type { CardManager } from "@/advance/shared/CardManager";
import { systemDot } from "@/advance/shared/systemDots";
import { Registry } from "@/core/features/Registry";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { TRUMP_PLACES, type TrumpPlace } from "./protocol";

/** A system's way in from the treasure hub. */
export interface TrumpEntry {
  /** The entry is dark while this is closed. A tap still goes to `open`, which says why. */
  switchId: number;
  open(): void;
  /** Those of its cards, together. */
  stars(): number;
  redDot: RedDot;
  /** What the growth behind it counts as in the rank races. */
  races?: RaceTypes;
}

/** A place that nobody takes is left out. */
export const trumpEntries = new Registry<TrumpPlace, TrumpEntry>("treasure hub entries");
trumpEntries.expect(TRUMP_PLACES);

/** Gives a place of the hub to a card system. */
export function addTrumpEntry(place: TrumpPlace, cards: CardManager, open: TrumpEntry["open"]): void {
  trumpEntries.register(place, {
    open,
    switchId: cards.system.switchId,
    races: cards.system.races,
    stars: () => cards.totalStars(),
    redDot: systemDot(cards),
  });
}

export const trumpDot = anyDot(() => trumpEntries.values().map(({ redDot }) => redDot));

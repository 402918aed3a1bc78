import type { RaceTypes } from "@/activity/races/raceTypes";
import type { CardManager } from "@/advance/shared/CardManager";
import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import { TRUMP_PLACES, type TrumpPlace } from "./protocol";

/** A system's way in from the treasure hub. */
export interface TrumpEntry {
  /** The entry is dark while this is closed. A tap still goes to `open`, which says why. */
  switchId: number;
  open(): void;
  /** All that are lit in it: those of its cards, and those of its track. */
  stars(): number;
  redDot(): boolean;
  /** What the growth behind it counts as in the rank races. */
  races?: RaceTypes;
  events: readonly EventName[];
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
    stars: () => cards.totalStars() + cards.getGrade(),
    redDot: () => cards.dots.any(),
    events: cards.events,
  });
}

export const trumpEvents = (): EventName[] => [...new Set(trumpEntries.values().flatMap(({ events }) => events))];

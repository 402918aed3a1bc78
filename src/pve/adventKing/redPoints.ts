import { App } from "@/core/App";
import { anyDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { bidsDot } from "@/guild/bids/redPoints";
import { isWithin } from "../campaign/schedule";
import { ADVENT_SWITCH, AdventState } from "./protocol";
import { adventWindows } from "./rules";

export const ADVENT_EVENTS = ["ADVENTKING_PANEL", "ADVENTKING_BATTLE"] as const;

/** A reward for damage waits. */
export const checkAdventAward = whileOpen(ADVENT_SWITCH, () => App.adventking.hasAward);

/** The player has not fought the boss that is here. */
export const isAdventUnfought = (): boolean => {
  const { nowstate, hurt } = App.adventking.panelInfo;
  return nowstate === 1 && hurt === 0;
};

/**
 * Whether it is the hour of the day's boss at that place, from 0, and it has not fallen. The news of its coming may be a
 * moment behind the clock.
 */
export const isAdventHere = (place: number): boolean =>
  isWithin(adventWindows().slice(place, place + 1), App.clock.todaySecond + 1) &&
  App.adventking.panelInfo.list[place]?.state !== AdventState.Over;

/** There is a boss to fight, or a reward waits; or there are bids, to which the bosses bring their treasures. */
export const adventDot = anyDot(
  { check: whileOpen(ADVENT_SWITCH, () => isAdventUnfought() || checkAdventAward()), events: ADVENT_EVENTS },
  bidsDot,
);

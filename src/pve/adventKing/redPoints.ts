import { App } from "@/core/App";
import { anyDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { bidsDot } from "@/guild/bids/redPoints";
import { ADVENT_SWITCH } from "./protocol";

export const ADVENT_EVENTS = ["ADVENTKING_PANEL", "ADVENTKING_BATTLE"] as const;

/** A reward for damage waits. */
export const checkAdventAward = whileOpen(ADVENT_SWITCH, () => App.adventking.hasAward);

/** The player has not fought the boss that is here. */
export const isAdventUnfought = (): boolean => {
  const { nowstate, hurt } = App.adventking.panelInfo;
  return nowstate === 1 && hurt === 0;
};

/** There is a boss to fight, or a reward waits; or there are bids, to which the bosses bring their treasures. */
export const adventDot = anyDot(
  { check: whileOpen(ADVENT_SWITCH, () => isAdventUnfought() || checkAdventAward()), events: ADVENT_EVENTS },
  bidsDot,
);

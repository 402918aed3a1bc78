import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ADVENT_SWITCH } from "./protocol";

export const ADVENT_EVENTS = ["ADVENTKING_PANEL", "ADVENTKING_BATTLE"] as const;

/** A reward for damage waits. */
export const checkAdventAward = whileOpen(ADVENT_SWITCH, () => App.adventking.hasAward);

/** The player has not fought the boss that is here. */
export const isAdventUnfought = (): boolean => {
  const { nowstate, hurt } = App.adventking.panelInfo;
  return nowstate === 1 && hurt === 0;
};

/** There is a boss to fight, or a reward waits. */
export const checkAdventKing = whileOpen(ADVENT_SWITCH, () => isAdventUnfought() || checkAdventAward());

import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ADVENT_SWITCH } from "./protocol";

export const ADVENT_EVENTS = ["ADVENTKING_PANEL", "ADVENTKING_BATTLE"] as const;

/** A reward for damage waits. */
export const checkAdventAward = whileOpen(ADVENT_SWITCH, () => App.adventking.hasAward);

/** The boss is here, or a reward waits. */
export const checkAdventKing = whileOpen(
  ADVENT_SWITCH,
  () => App.adventking.panelInfo.nowstate === 1 || checkAdventAward(),
);

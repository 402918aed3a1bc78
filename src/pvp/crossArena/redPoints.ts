import { App } from "@/core/App";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import { CROSS_TARGETS, SeasonStatus } from "./protocol";
import { winCounts } from "./rules";

export const CROSS_ARENA_EVENTS = [
  "CROSS_ARENA_INFO",
  "RANK_LAST_PLACES",
  "GOODPACKAGE_UPDATE",
  "POINT_CHANGE",
] as const;

const SWITCH = MODE_SWITCHES[RoadMode.CrossArena];

/** The page of the ladder has the boxes. What is left in them when the finals begin comes by mail. */
const hasBox = () => {
  const { victory, boxes } = App.crossArena.crossArenaVo;
  if (App.crossArena.isFinals) return false;
  return winCounts().some((wins, box) => victory >= wins && !isStepClaimed(boxes, box));
};

/** Whether a match of the ladder is left today. */
const checkCrossArenaCount = whileOpen(SWITCH, () => {
  const { status, count } = App.crossArena.crossArenaVo;
  return status === SeasonStatus.Ladder && count > 0;
});

/** The way to the packs closes with the ladder. */
const hasTarget = (): boolean => !App.crossArena.isFinals && RedPointUtils.checkModelTargetRed(CROSS_TARGETS);

const checkCrossArenaPreRed = whileOpen(
  SWITCH,
  (): boolean =>
    hasBox() || hasTarget() || checkCrossArenaCount() || RedPointUtils.getRankRewardRP(RankType.cross_arena_rank),
);

/** Whether the player can fight in the finals, or has yet to look at them. */
const checkCrossArenaFinRed = whileOpen(SWITCH, () => {
  const { crossArena } = App;
  const { status, time, toFight } = crossArena.crossArenaVo;
  const canFight = toFight && App.clock.serverSecond >= time;
  return status === SeasonStatus.Finals && (canFight || crossArena.finLoginRed);
});

export const crossArenaChecks = {
  checkCrossArenaCount,
  checkCrossArenaPreRed,
  checkCrossArenaFinRed,
  checkCrossArenaEnterRp: (): boolean =>
    checkCrossArenaPreRed() ||
    checkCrossArenaFinRed() ||
    RedPointUtils.getRankRewardRP(RankType.cross_arena_final_rank),
};

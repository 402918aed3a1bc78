import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { DAN_RANKS, danSteps, isStepReached } from "./rules";

export const DAN_EVENTS = ["DAN_BATTLE_INFO", "RANK_LAST_PLACES", "VIP_INFO_UPDATE"] as const;

const SWITCH = MODE_SWITCHES[RoadMode.DanBattle];

/** Whether a fight is left today, and somebody to win a rank from. */
const checkDanBattleChallenge = whileOpen(SWITCH, () => App.danbattle.danBattleInfo.count > 0 && App.danbattle.canRise);

/** Whether the reward for the last period's rank waits. */
const checkDanRankRP = () => DAN_RANKS.some((type) => App.rank.getIsNeedOpen(type));

/** Whether a step that the player has reached waits for its reward. */
const checkDanRankStepRP = () =>
  danSteps().some(
    (step) => isStepReached(step, App.danbattle.danBattleInfo) && !App.danbattle.getStepRewardStatus(step.tid),
  );

export const danChecks = {
  checkDanBattleChallenge,
  checkDanRankRP,
  checkDanRankStepRP,
  checkDanBattleRP: whileOpen(SWITCH, () => checkDanBattleChallenge() || checkDanRankRP() || checkDanRankStepRP()),
};

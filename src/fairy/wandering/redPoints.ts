/*
 * Decides when the wandering mode wants a red dot, and names the events after which that has to be
 * asked again. The checks read the player's current state at each call and keep nothing
 * themselves; the last one joins the two others with targets and rank rewards, and is tied to the
 * mode's switch.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { RankType } from "@/social/ranks/RankType";
import { WANDERING_TARGETS } from "./protocol";
import { isBoxClaimed, stageScores } from "./rules";

export const WANDERING_EVENTS: readonly EventName[] = [
  "FAIRY_PVP",
  "YUNYOU_STEP_AWARD",
  "RANK_LAST_PLACES",
  "GOODPACKAGE_UPDATE",
  "POINT_CHANGE",
];

/** Whether a box waits to be opened. */
function checkFRUpPVPRed(): boolean {
  const { fairyPvpInfo } = App.yunyou;
  return stageScores().some((score) => fairyPvpInfo.dscore >= score && !isBoxClaimed(fairyPvpInfo, score));
}

/** Whether all fights have recovered, so that the next ones would be lost. */
function checkFRChallengeRed(): boolean {
  const { yunyou } = App;
  const [maximum] = yunyou.fairyRecoverTime;
  // A maximum of 0 would otherwise pass as full, since 0 fights are as many as 0.
  return maximum > 0 && yunyou.getYunyouNum() >= maximum;
}

export const wanderingChecks = {
  checkFRUpPVPRed,
  checkFRChallengeRed,
  checkFRUpPVPItemRed: whileOpen(
    MODE_SWITCHES[RoadMode.Wandering],
    (): boolean =>
      checkFRUpPVPRed() ||
      checkFRChallengeRed() ||
      RedPointUtils.checkModelTargetRed(WANDERING_TARGETS) ||
      RedPointUtils.getRankRewardRP(RankType.YUNYOU_RANK),
  ),
};

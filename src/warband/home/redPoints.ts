import { App } from "@/core/App";
import { RankType } from "@/social/ranks/RankType";
import { bandModes } from "../model/bandModes";
import { isBandRankWaiting } from "../ranks/addBandRank";
import { hubDot } from "./hubEntries";

const checkBandApplyRp = (): boolean => App.bt.isCaptain && !App.bt.isFulll && App.bt.applicants.length > 0;

export const bandChecks = {
  checkBandApplyRp,
  /** Everything that waits in the band. */
  checkBattleTeamRedPoint: (): boolean =>
    App.bt.isJoin &&
    (checkBandApplyRp() ||
      isBandRankWaiting(RankType.BATTLE_TEAM_RANK) ||
      hubDot.check() ||
      bandModes.values().some(({ dot }) => dot?.check())),
};

import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RankType } from "@/social/ranks/RankType";
import { beastChecks } from "../beast/redPoints";
import { DIVINE_EVENTS, divineChecks } from "../divine/redPoints";
import { bandModes } from "../model/bandModes";
import { isBandRankWaiting } from "../ranks/addBandRank";

export const HUB_EVENTS = [
  GEvent.BT_EUDEMON_INFO,
  GEvent.BT_EUDEMON_REFINING,
  GEvent.REFINING_BAG_UPDATE,
  GEvent.MY_BT_INFO_UPDATE,
  GEvent.GOODS_UPDATE,
  GEvent.GOODPACKAGE_UPDATE,
  ...DIVINE_EVENTS,
];

const checkBandApplyRp = (): boolean => App.bt.isCaptain && !App.bt.isFulll && App.bt.applicants.length > 0;

export const bandChecks = {
  ...beastChecks,
  checkBandApplyRp,
  /** Everything that waits in the band. */
  checkBattleTeamRedPoint: (): boolean =>
    App.bt.isJoin &&
    (checkBandApplyRp() ||
      isBandRankWaiting(RankType.BATTLE_TEAM_RANK) ||
      beastChecks.checkEudemonRp() ||
      divineChecks.checkDivineExpitionRP() ||
      bandModes.values().some(({ dot }) => dot?.())),
};

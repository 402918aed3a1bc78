import { App } from "@/core/App";
import { anyDot, dotWhile } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { RankType } from "@/social/ranks/RankType";
import { openingTasksDot } from "../found/redPoints";
import { bandModes } from "../model/bandModes";
import { BandSwitch } from "../model/rules";
import { BAND_RANK_EVENTS, isBandRankWaiting } from "../ranks/addBandRank";
import { hubDot } from "./hubEntries";

const checkBandApplyRp = (): boolean => App.bt.isCaptain && !App.bt.isFulll && App.bt.applicants.length > 0;

/** The band's modes are out of reach until its first season. */
const modesDot = dotWhile(
  () => SwitchHelps.isopen(BandSwitch.Season, false),
  anyDot({ check: () => false, events: ["QV_UPDATE_HOUR24"] }, () =>
    bandModes.values().flatMap(({ dot }) => dot ?? []),
  ),
);

/** What the band's first page leads to. */
export const campDot = anyDot(
  openingTasksDot,
  { check: checkBandApplyRp, events: ["BT_APPLY_LIST", "MY_BT_INFO_UPDATE"] },
  modesDot,
);

/** Everything that waits in the band or, before there is one, on the way to it. */
export const bandDot = anyDot(
  openingTasksDot,
  dotWhile(
    () => App.bt.isJoin,
    anyDot(campDot, { check: () => isBandRankWaiting(RankType.BATTLE_TEAM_RANK), events: BAND_RANK_EVENTS }, hubDot),
  ),
);

export const bandChecks = { checkBandApplyRp, checkBattleTeamRedPoint: bandDot.check };

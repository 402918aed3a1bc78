import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { RankType } from "@/social/ranks/RankType";
import { BAND_RANK_EVENTS, isBandRankWaiting } from "../ranks/addBandRank";

export const TRIAL_EVENTS: readonly EventName[] = [GEvent.BT_TRIAL_INFO_UPDATE, ...BAND_RANK_EVENTS];

export const trialChecks = {
  checkBattleTeamTrialRp: (): boolean =>
    App.bt.isJoin && (App.bt.getTrialCount() > 0 || isBandRankWaiting(RankType.BATTLE_TEAM_TRIAL)),
};

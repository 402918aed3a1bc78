import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { RankType } from "@/social/ranks/RankType";

export const TRIAL_EVENTS: readonly EventName[] = [GEvent.BT_TRIAL_INFO_UPDATE, GEvent.RANK_LAST_PLACES];

export const isRankWaiting = (): boolean => App.rank.getIsNeedOpen(RankType.BATTLE_TEAM_TRIAL);

export const trialChecks = {
  checkBattleTeamTrialRp: (): boolean => App.bt.isJoin && (App.bt.getTrialCount() > 0 || isRankWaiting()),
};

import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { RankType } from "@/social/ranks/RankType";
import { addRankMode, type RankMode } from "@/social/ranks/rankModes";
import { bandStages } from "@/social/ranks/rules";
import { BandSwitch } from "../model/rules";

const STAGE_EVENTS = [GEvent.BT_RANK_STAGE_INFO] as const;

/** When the dots of the band's lists may have changed. */
export const BAND_RANK_EVENTS: readonly EventName[] = [...STAGE_EVENTS, GEvent.RANK_LAST_PLACES];

const hasStage = (type: RankType): boolean =>
  SwitchHelps.isopen(BandSwitch.Stages, false) &&
  bandStages(type).some(({ val }) => App.rank.getGloriousCanGet(type, val));

/** Whether a list has a stage to claim, or the reward of the last season. */
export const isBandRankWaiting = (type: RankType): boolean => hasStage(type) || App.rank.getIsNeedOpen(type);

export const bandRankDot = (type: RankType): RedDot => ({
  check: () => isBandRankWaiting(type),
  events: BAND_RANK_EVENTS,
});

/** The band first, and below it the captain. */
const bandTexts: RankMode["texts"] = ({ tn, name }) =>
  tn ? { name: tn, note: Language.getString("bt30", name ?? "") } : {};

/** How any list in which bands compete is worded. */
export const bandWording = { texts: bandTexts, holder: "band_holder", ownPlace: "band_own_place" } as const;

/** A list of war bands: its rows name the band and its captain, and its stages stand beside the first place. */
export function addBandRank(type: RankType, mode: Pick<RankMode, "title" | "rewards" | "limit">): void {
  addRankMode(type, {
    ...mode,
    score: "bt61",
    ownScore: "band_own_score",
    ...bandWording,
    season: () => App.bt.getBattleTeamSeason(),
    endSecond: () => App.bt.getEndTime(),
    openStages: () => void App.ui.showPopup("BTRankStagePop", type),
    redDot: { check: () => hasStage(type), events: STAGE_EVENTS },
  });
}

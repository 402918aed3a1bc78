import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { RankType } from "@/social/ranks/RankType";
import { BandSwitch } from "../model/rules";
import { BAND_RANK_EVENTS, isBandRankWaiting } from "../ranks/addBandRank";
import { FIGHTER_KINDS } from "./protocol";

/** When the best line-up may be another. */
export const LINE_UP_EVENTS: readonly EventName[] = [
  GEvent.DEXPEDITION_UPBATTLE,
  GEvent.SHIKIGAMI_STAR_UPDATE,
  GEvent.PHANTOM_XIAN_STAR,
  GEvent.PHD_MAIN_SKILL,
  GEvent.ATHENAACTINFO,
  GEvent.ATHENAFAVORINFO,
];

export const DIVINE_EVENTS: readonly EventName[] = [
  GEvent.DEXPEDITION_INFOUPDATE,
  GEvent.TRIGGER_EVENT_UPDATE,
  ...LINE_UP_EVENTS,
  ...BAND_RANK_EVENTS,
];

/** Whether the best fighters of a kind aren't all in the line-up. */
const isLineUpPoorer = (kind: number): boolean => {
  const fighting = App.dem.getFightList(kind);
  return App.dem.getOneKeyArr(kind).some((fighter) => !fighting.includes(fighter));
};

const checkDexpUpBattleRP = (): boolean => FIGHTER_KINDS.some(isLineUpPoorer);
const checkDExpBossAwardRp = (): boolean => (App.dem.divineInfo.reward ?? []).length > 0;

function checkDExpMiningRp(): boolean {
  const record = App.triggevt.getInfoById(App.dem.divineInfo.meid ?? 0);
  return record?.state === EVENT_OPEN && (record.endtime ?? Infinity) <= App.clock.serverSecond;
}

/** Whether the player could strike a boss. */
const checkDexpChallengeRp = (): boolean =>
  (App.dem.divineInfo.point ?? 0) > 0 &&
  App.dem.frontBosses.length > 0 &&
  FIGHTER_KINDS.some((kind) => App.dem.getFightList(kind).length > 0);

/** What an area's map leads to. */
export const areaDot: RedDot = {
  check: () => checkDExpBossAwardRp() || checkDExpMiningRp() || checkDexpUpBattleRP(),
  events: DIVINE_EVENTS,
};

/** What the expedition's page leads to. */
export const expeditionDot: RedDot = {
  check: () => areaDot.check() || checkDexpChallengeRp(),
  events: DIVINE_EVENTS,
};

export const divineChecks = {
  isLineUpPoorer,
  checkDexpUpBattleRP,
  checkDExpBossAwardRp,
  checkDExpMiningRp,
  checkDexpChallengeRp,
  checkDivineExpitionRP: whileOpen(
    BandSwitch.DivineArea,
    () => App.bt.isJoin && (expeditionDot.check() || isBandRankWaiting(RankType.DIVINEXP_RANK)),
  ),
};

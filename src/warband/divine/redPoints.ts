import { App } from "@/core/App";
import type { PrivilegeTemp, TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { anyDot, dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { sequence } from "@/core/utils/lists";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { RankType } from "@/social/ranks/RankType";
import { BandSwitch } from "../model/rules";
import { BAND_RANK_EVENTS, isBandRankWaiting } from "../ranks/addBandRank";
import { MINING_EVENT } from "./area/protocol";
import { isWithin } from "./area/rules";
import { expeditionAreas, floorLines } from "./positions";
import { EXPEDITION_BOSS, FIGHTER_KINDS } from "./protocol";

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

/** Whether the player could strike this boss, open this chest, or send companions to this mine. */
export function isEventDue(temp: TriggerEventTemp): boolean {
  const { layer, divineInfo } = App.dem;
  const { point = 0, meid = 0 } = divineInfo;
  const isOpen = isWithin(temp, layer) && App.triggevt.getInfoById(temp.id)?.state === EVENT_OPEN;
  if (!isOpen || point <= 0) return false;
  if (temp.type === EXPEDITION_BOSS) return FIGHTER_KINDS.some((kind) => App.dem.getFightList(kind).length > 0);
  return temp.type !== MINING_EVENT || (meid === 0 && App.dem.minersFor(temp).length >= (temp.p5 ?? 0));
}

export const isFloorDue = (area: number, floor: number): boolean =>
  floorLines(area, floor)
    .flat()
    .flatMap((id) => TemplateManager.getTriggEventTempById(id) ?? [])
    .some(isEventDue);

export const isAreaDue = ({ sonType, p1 }: PrivilegeTemp): boolean =>
  sequence(Number(p1), 1).some((floor) => isFloorDue(sonType, floor));

/** What has buttons of its own on every page of the expedition. */
const OWN_CHECKS = [checkDExpBossAwardRp, checkDExpMiningRp, checkDexpUpBattleRP];

/** What the map of the chosen area leads to. */
export const areaDot = dotOfChecks(
  [...OWN_CHECKS, () => App.dem.shownArea !== undefined && isAreaDue(App.dem.shownArea)],
  DIVINE_EVENTS,
);

/** What the expedition's page leads to. */
export const expeditionDot = dotOfChecks([...OWN_CHECKS, () => expeditionAreas().some(isAreaDue)], DIVINE_EVENTS);

/** What waits there for a member of a band. */
export const divineDot = dotWhile(
  () => isopen(BandSwitch.DivineArea, false) && App.bt.isJoin,
  anyDot(expeditionDot, { check: () => isBandRankWaiting(RankType.DIVINEXP_RANK), events: BAND_RANK_EVENTS }),
);

export const divineChecks = {
  isLineUpPoorer,
  checkDexpUpBattleRP,
  checkDExpBossAwardRp,
  checkDExpMiningRp,
  checkDivineExpitionRP: divineDot.check,
};

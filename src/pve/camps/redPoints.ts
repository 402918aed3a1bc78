import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { CAMP_PACKS } from "../modes/floors/protocol";
import { isOfUse } from "./isOfUse";
import { campPetDot } from "./openCampPet";
import { RESOURCE_TABS, type ResourceTab } from "./protocol";
import { vaultDot } from "./vault";

export const CAMP_EVENTS: readonly EventName[] = ["EXP_CAMP_DATA", "GOLD_CAMP_DATA", "GOODS_UPDATE", "VIP_INFO_UPDATE"];

/** The run has come to the top floor. */
const isAtTop = ({ type }: ResourceTab): boolean => {
  const top = App.infCamp.getInfCampMaxFloor(type);
  return top > 0 && (App.infCamp.getInfCampInfo(type)?.l_ ?? 0) >= top;
};

const holdsTicket = ({ type }: ResourceTab): boolean =>
  App.goods.getCountByTId(App.campaign.getCampsByType(type)[0]?.ticket ?? 0) > 0;

const whileOfUse = (tab: ResourceTab, check: () => boolean) => whileOpen(tab.switchId, () => isOfUse(tab) && check());

/** A run that has not begun is free, and so is the way back into a visit that was cut short; else it takes a ticket. */
const entryCheck = (tab: ResourceTab) =>
  whileOfUse(tab, () => {
    const [camp] = App.campaign.getCampsByType(tab.type);
    if (!camp) return false;
    const { l_: floor, returns } = App.infCamp.getInfCampInfo(tab.type) ?? {};
    const isStrongEnough = Number(camp.sp3 ?? 0) <= App.player.totalCap;
    return !floor || (isStrongEnough && !isAtTop(tab) && (returns || holdsTicket(tab)));
  });

/** From the top, a ticket leads only back to the first floor, and all can be swept once more. */
const resetCheck = (tab: ResourceTab) =>
  whileOfUse(tab, () => isAtTop(tab) && holdsTicket(tab) && App.infCamp.canSweep(tab.type));

/** There are floors that can be had again without a fight. */
const sweepCheck = (tab: ResourceTab) =>
  whileOfUse(tab, () => {
    const { l_: floor = 0, hl_: best = 0 } = App.infCamp.getInfCampInfo(tab.type) ?? {};
    return floor < best && App.infCamp.canSweep(tab.type);
  });

const [exp, gold, batch] = RESOURCE_TABS;

type CampName = ResourceTab["name"];

export const sweepChecks: Readonly<Record<CampName, () => boolean>> = {
  exp: sweepCheck(exp),
  gold: sweepCheck(gold),
  batch: sweepCheck(batch),
};

export const entryChecks: Readonly<Record<CampName, () => boolean>> = {
  exp: entryCheck(exp),
  gold: entryCheck(gold),
  batch: entryCheck(batch),
};

export const resetChecks: Readonly<Record<CampName, () => boolean>> = {
  exp: resetCheck(exp),
  gold: resetCheck(gold),
  batch: resetCheck(batch),
};

/** The dot of a camp's page. */
export const campDot = (tab: ResourceTab): RedDot =>
  anyDot(
    {
      check: () => [entryChecks, sweepChecks, resetChecks].some((checks) => checks[tab.name]()),
      events: CAMP_EVENTS,
    },
    campPetDot(CAMP_PACKS[tab.type]),
    vaultDot(tab),
  );

export const campsDot = anyDot(...RESOURCE_TABS.map(campDot));

export const campChecks = {
  checkMapExpTogRed: entryChecks.exp,
  checkMapGoldTogRed: entryChecks.gold,
  checkMapBatchTogRed: entryChecks.batch,
  checkExpCamRp: sweepChecks.exp,
  checkGoldCamRp: sweepChecks.gold,
  checkBatchCamRp: sweepChecks.batch,
  /** Any of the resource camps. */
  checkMapTogRed: campsDot.check,
};

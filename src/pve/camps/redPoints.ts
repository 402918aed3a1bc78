import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { RESOURCE_TABS, type ResourceTab } from "./protocol";

export const CAMP_EVENTS: readonly EventName[] = ["EXP_CAMP_DATA", "GOLD_CAMP_DATA", "GOODS_UPDATE"];

/** A run that has not begun is free; after that, a ticket pays for the next visit. */
const entryCheck = ({ type, switchId }: ResourceTab) =>
  whileOpen(switchId, () => {
    const [camp] = App.campaign.getCampsByType(type);
    if (!camp) return false;
    const isUntouched = !App.infCamp.getInfCampInfo(type)?.l_;
    const isStrongEnough = Number(camp.sp3 ?? 0) <= App.player.totalCap;
    return isUntouched || (isStrongEnough && App.goods.getCountByTId(camp.ticket ?? 0) > 0);
  });

/** There are floors that can be had again without a fight. */
const sweepCheck = ({ type, switchId }: ResourceTab) =>
  whileOpen(switchId, () => {
    const { l_: floor = 0, hl_: best = 0 } = App.infCamp.getInfCampInfo(type) ?? {};
    return floor < best && App.infCamp.canSweep(type);
  });

const [exp, gold, batch] = RESOURCE_TABS;

export const campChecks = {
  checkMapExpTogRed: entryCheck(exp),
  checkMapGoldTogRed: entryCheck(gold),
  checkMapBatchTogRed: entryCheck(batch),
  checkExpCamRp: sweepCheck(exp),
  checkGoldCamRp: sweepCheck(gold),
  checkBatchCamRp: sweepCheck(batch),
  /** Any of the resource camps. */
  checkMapTogRed: (): boolean =>
    campChecks.checkMapExpTogRed() || campChecks.checkMapGoldTogRed() || campChecks.checkMapBatchTogRed(),
};

export const sweepChecks: Readonly<Record<ResourceTab["name"], () => boolean>> = {
  exp: campChecks.checkExpCamRp,
  gold: campChecks.checkGoldCamRp,
  batch: campChecks.checkBatchCamRp,
};

export const entryChecks: Readonly<Record<ResourceTab["name"], () => boolean>> = {
  exp: campChecks.checkMapExpTogRed,
  gold: campChecks.checkMapGoldTogRed,
  batch: campChecks.checkMapBatchTogRed,
};

import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { CAMP_PACKS } from "../modes/floors/protocol";
import { campPetDot } from "./openCampPet";
import { RESOURCE_TABS, type ResourceTab } from "./protocol";
import { vaultDot } from "./vault";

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

/** The dot of a camp's page. */
export const campDot = (tab: ResourceTab): RedDot =>
  anyDot(
    { check: () => entryChecks[tab.name]() || sweepChecks[tab.name](), events: CAMP_EVENTS },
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

/*
 * Decides the red dot of a page by asking its activities, then its rebates, then a check called by
 * name, and stops at the first yes. For a single activity the charge gate comes first, then the
 * types handled in code, then the table of named checks, and last the general test.
 */
import { App } from "@/core/App";
import { chargeGateSlot } from "@/core/player/charging";
import { checkByName, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";

/** The activity types whose feature has a red-dot check of its own, which is handed the activity. */
const OWN_CHECKS: Record<number, string> = {
  10121: "checkOneKillFunnyRp",
  10125: "checkSelExchangeRed",
  10126: "checkChargeLotteryRp",
  10130: "checkFunnyFlgEnter1",
  10131: "checkFunnyFlgEnter2",
  10132: "checkFunnyFlgEnter3",
  10171: "checkFamilyMascotMainRP",
  10174: "checkFamilyMascotTaskRP",
  10175: "checkFamilyMascotContributeRP",
  10176: "checkFamilyMascotPackRP",
  10179: "checkSignRp",
  10180: "checkFunnyLoginPackRP",
  10184: "checkFlowerGigtdPR",
  10187: "checkFlowerTargetPR",
  10188: "checkFlowerTaskPR",
  10192: "checkFamilyGroupPurchaseRP",
  10195: "checkClimbStairsRp",
};

/** Whether anything on a page of activities waits for the player. */
export function pageRedPoint(page: number): boolean {
  return (
    App.funny.getFunnyListByP5(page).some((activity) => activityRedPoint(activity, page)) ||
    App.funny.getRebateFunnys(page).some((rebate) => rebate.hasReceiveBag) ||
    checkByName("checkDailyRebateRP", page)
  );
}

function activityRedPoint(activity: FunnyVo, page: number): boolean {
  const { type, id } = activity;
  // A recharge activity shows no dot while the gate is closed or nothing has filled its slot.
  if (App.funny.isRelationRecharge(activity) && !chargeGateSlot.get()?.isOpen()) return false;
  if (type === ActivityType.LoginWindow) return RedPointUtils.checkLoginDayGiftRP(page);
  // An exchange also shows its dot as long as `exchangeDic` has no truthy entry under its id.
  if (type === ActivityType.Exchange || type === ActivityType.Exchange2) {
    return App.funny.checkCanGet(activity) || !App.funny.exchangeDic[id];
  }
  // Calling by name spares this module an import of each feature.
  const ownCheck = OWN_CHECKS[type];
  return ownCheck ? checkByName(ownCheck, activity) : RedPointUtils.funnyTogBtnRed(activity);
}

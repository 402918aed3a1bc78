/*
 * Decides when the aura calls for attention. Four checks per type (daily reward, activation,
 * experience, hatching) make up ownDot, which counts only while the type's switch is open. auraDot
 * joins the types' own dots, while checkRoleAuraRedByType also looks at the fairies; feature.ts
 * registers auraChecks and puts auraDot on the tab.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { canLevelUp } from "@/core/player/rules";
import { anyDot, dotOfChecks, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { FairySwitch } from "@/fairy/finding/protocol";
import { AURA_TYPES, AuraSwitch, AuraType, isEgg } from "./protocol";
import { activationPack, capacityOf, expRow, hatchItem } from "./rules";

/**
 * The checks read goods, purchases and the aura's records, among others. Whatever a new check
 * reads needs its event in this list, or the dot stays as it was after a change.
 */
export const AURA_EVENTS: readonly EventName[] = [
  "ROLE_AURA",
  "ROLE_AURA_HATCH",
  "GOODPACKAGE_UPDATE",
  "GOODS_UPDATE",
  "RECHARGE_UPDATE",
  "VIP_INFO_UPDATE",
  "FIND_FAIRY",
];

const HALF = 0.5;

const checkRoleAuraDailyRed = (type: AuraType): boolean => App.ra.checkAct(type) && !App.ra.isGetDailyReward(type);

/** Whether the type can be activated now. */
function checkRoleAuraGiftRp(type: AuraType): boolean {
  const pack = activationPack(type);
  return pack !== undefined && App.directBuy.isPackDue(pack);
}

/** Whether at least half of the aura is full, and its experience of use. */
export function isWorthTaking(type: AuraType): boolean {
  const row = expRow(type);
  // The aura's experience counts only while the player can level up; the eggs skip that test.
  const isOfUse = isEgg(type) || canLevelUp(App.playerVo.grade);
  // With a capacity of 1000 for the row and svip, 500 is enough and 499 isn't. A type without a
  // row is not worth taking.
  return row !== undefined && isOfUse && App.ra.getExp(type) >= HALF * capacityOf(row, App.playerVo.svip);
}

const checkRoleAuraExpRp = (type: AuraType): boolean => !isEgg(type) && App.ra.checkAct(type) && isWorthTaking(type);

const canHatch = (type: AuraType): boolean =>
  isEgg(type) && App.ra.checkAct(type) && App.goods.getCountByTId(hatchItem(type)) > 0;

/** What the page of a type has of its own. */
const ownDot = (type: AuraType): RedDot =>
  dotWhile(
    () => isopen(AuraSwitch[type], false),
    dotOfChecks(
      [checkRoleAuraDailyRed, checkRoleAuraGiftRp, checkRoleAuraExpRp, canHatch].map((check) => () => check(type)),
      AURA_EVENTS,
    ),
  );

/** The same for all types. */
export const auraDot = anyDot(...AURA_TYPES.map(ownDot));

function checkRoleAuraRedByType(type: AuraType): boolean {
  // A type's own dot settles the answer, so the fairies are asked about only when it is off.
  if (ownDot(type).check()) return true;
  // The aura's page leads to the search for fairies, too.
  const leadsToFairies = !isEgg(type) && isopen(AuraSwitch[type], false) && isopen(FairySwitch.Main, false);
  return leadsToFairies && RedPointUtils.checkFindFairyEnterRed();
}

export const auraChecks = {
  checkRoleAuraDailyRed,
  checkRoleAuraGiftRp,
  checkRoleAuraExpRp,
  checkRoleAuraRedByType,
  checkRoleAuraRp2: (): boolean => checkRoleAuraRedByType(AuraType.BlueEgg),
  checkRoleAuraRp3: (): boolean => checkRoleAuraRedByType(AuraType.VioletEgg),
  checkRoleAuraRed: (): boolean => AURA_TYPES.some(checkRoleAuraRedByType),
};

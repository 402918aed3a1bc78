/** The role aura as both sides reckon it. */

import { rideSystem } from "@/advance/ride/rideSystem";
import { numberGroupsOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp, PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { PER_MILLE } from "@/core/utils/shares";
import { parseCosts } from "@/draw/shared/prices";
import { YIELD_PRIVILEGE } from "@/pve/modes/floors/yields";
import { AURA_PACKS, AURA_YIELD, AuraPrivilege, type AuraType, type Egg, HatchLuck, isEgg } from "./protocol";

/** What patrons collect more, in per mille. */
export const patronBonus = (svip: number): number =>
  PrivilegeTempCate.instance.getTotalRewardByMasAndSubAndVal(YIELD_PRIVILEGE, AURA_YIELD, svip);

const raised = (amount: PrivilegeTemp["p2"], svip: number): number =>
  Math.round(Number(amount ?? 0) * (1 + patronBonus(svip) / PER_MILLE));

export const activationPack = (type: AuraType): GiftPackTemp | undefined =>
  IndulgenceGiftCate.instance.getMasTypeTempByMas(AURA_PACKS)[type - 1];

export function expRow(type: AuraType): PrivilegeTemp | undefined {
  const rows = isEgg(type)
    ? PrivilegeTempCate.instance.getTempByMasAndSonType(AuraPrivilege.Eggs, type)
    : PrivilegeTempCate.instance.getMasTypeTempByMas(AuraPrivilege.Aura);
  return rows?.[0];
}

/** An egg does not grow with its patron: it would only take longer to fill. */
export const capacityOf = ({ masterType, p3 }: PrivilegeTemp, svip: number): number =>
  masterType === AuraPrivilege.Eggs ? Number(p3) : raised(p3, svip);
/** What a defeated monster adds. */
export const gainOf = ({ p2 }: PrivilegeTemp, svip: number): number => raised(p2, svip);

/** A mount that hatching leads to. */
export interface BigReward {
  /** The goods of its card. */
  tid: number;
  /** The score that it takes. */
  need: number;
  /** How many hatchings that is, in words. */
  shown: number;
}

export const bigRewards = (egg: Egg): BigReward[] =>
  numberGroupsOf(TemplateManager.getConfigText(`ANIMAL_EGG_BIG_REWARD_${egg}`)).map(
    ([tid = 0, need = 0, shown = 0]) => ({ tid, need, shown }),
  );

export const mountOf = (tid: number): UpgradeTemp | undefined => {
  const sonType = TemplateManager.getGoodsTempsById(tid)?.sontype;
  return sonType === undefined ? undefined : rowOf(rideSystem.types.card, sonType);
};

export interface ShownReward {
  mount: UpgradeTemp;
  index: number;
  isLast: boolean;
}

/** The first mount of an egg that the player does not own. The last one stays. */
export function nextReward(egg: Egg, starOf: (mount: number) => number): ShownReward | undefined {
  const rewards = bigRewards(egg);
  for (const [index, { tid }] of rewards.entries()) {
    const mount = mountOf(tid);
    const isLast = index === rewards.length - 1;
    if (mount && (isLast || starOf(mount.sonType) === 0)) return { mount, index, isLast };
  }
  return undefined;
}

/** What hatching takes. */
export const hatchItem = (egg: Egg): number =>
  parseCosts(TemplateManager.getLuckTemplete(HatchLuck[egg])?.cost1)[1]?.id ?? 0;

/** Whoever pays so many yuan on a day gets so many items for hatching. */
export function dailyTarget(egg: Egg): { yuan: number; items: number } {
  const [yuan = 0, items = 0] = numbersOf(activationPack(egg)?.p4);
  return { yuan, items };
}

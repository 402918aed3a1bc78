import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { MINUTE_SECONDS } from "@/core/time/units";
import { ComConst } from "@/core/utils/ComConst";
import { sumOf } from "@/core/utils/lists";
import { PER_MILLE_IN_PERCENT, PERCENT } from "@/core/utils/shares";
import { TurnupPrivilege, TurnupTrack } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By the quality of a stationed card, what it adds to the yield in percent. */
    CENTS_HOUSE_GW_GO_BATTLE_PRE: Record<number, number>;
  }
}
declare module "@/core/config/rows" {
  interface PrivilegeTemp {
    /** A house's bonus box: a goods id, and its chance per thousand. */
    p6?: string;
  }
}
ConfigManager.instance.define("CENTS_HOUSE_GW_GO_BATTLE_PRE", (text) =>
  Object.fromEntries(
    String(text)
      .split(ComConst.SPL2)
      .map((pair) => numbersOf(pair)),
  ),
);

export const HOUSES = [1, 2, 3, 4] as const;
const EXTRA_PER_STAGE = 2;

export const houseRow = (house: number): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(TurnupPrivilege.House, house)[0];
export const veinRow = (house: number): UpgradeTemp | undefined => rowOf(TurnupTrack.Vein, house);

export const isHouseOpen = (house: PrivilegeTemp | undefined, rebirth: number): boolean =>
  house !== undefined && rebirth >= (house.condictionValue ?? 0);

/** The seconds from one collection to the next. It is shorter in the early chapters. */
export function collectInterval({ p1, p5 }: PrivilegeTemp, chapter: number): number {
  const [lastEarlyChapter = 0, earlyMinutes = 0] = numbersOf(p5);
  return MINUTE_SECONDS * (p5 && chapter <= lastEarlyChapter ? earlyMinutes : Number(p1 ?? 0));
}

/** How many fighters the house takes. */
export const fighterRoom = ({ p3 }: PrivilegeTemp, rebirth: number): number =>
  numbersOf(p3).filter((grade) => grade <= rebirth).length;

export const cardKey = ({ masType, sonType }: UpgradeTemp): string => `${masType},${sonType}`;

/** The first row of a card that is named by its master type and son type. */
export function cardOfKey(key: string): UpgradeTemp | undefined {
  const [masType = 0, sonType = 0] = numbersOf(key);
  return rowOf(masType, sonType);
}

/** What the fighters add to the yield, in percent. */
export function fighterBonus(cards: readonly string[]): number {
  const byQuality = ConfigManager.instance.getDataByName(ConfigConst.CENTS_HOUSE_GW_GO_BATTLE_PRE) ?? {};
  return sumOf(cards, (key) => byQuality[cardOfKey(key)?.qua ?? 0] ?? 0);
}

/** What every house yields more at a stage of rebirth, in percent. */
export const extraRateAt = (stage: number): number => EXTRA_PER_STAGE * stage;

export const baseYield = (house: PrivilegeTemp, vein: number): number =>
  (house.reward ?? 0) + (vein - 1) * Number(veinRow(house.sonType)?.p1 ?? 0);

export const yieldOf = (house: PrivilegeTemp, vein: number, bonus: number): number =>
  Math.floor(baseYield(house, vein) * (1 + bonus / PERCENT));

/** The goods that a collection may bring besides, and how likely it does, in percent. */
export function bonusBox({ p6 }: PrivilegeTemp, fighters: number): { tid: number; chance: number } | undefined {
  const [tid, perMille = 0] = numbersOf(p6);
  if (!tid) return undefined;
  const chance = Math.floor((perMille * (1 + fighters / PERCENT)) / PER_MILLE_IN_PERCENT);
  return { tid, chance: Math.min(PERCENT, chance) };
}

/** How many of each of its two materials a vein takes to rise above this grade. */
export const calThouseUgCost = (grade: number, _vein: UpgradeTemp): number => 10 * grade;

/** Nothing at the top. */
export function veinCost(house: number, grade: number): GoodsAmount[] | undefined {
  const vein = veinRow(house);
  if (!vein?.cost || grade >= vein.maxgrade) return undefined;
  const count = calThouseUgCost(grade, vein);
  return [vein.cost, vein.cost2].flatMap((tid) => (tid ? { tid: Number(tid), count } : []));
}

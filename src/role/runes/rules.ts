import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { GoodsTraits } from "@/core/goods/protocol";
import { sum } from "@/core/utils/lists";
import { getRuneConsume } from "./formulas";
import { REFINE_BATCH, type RefineKind, type RuneEntry } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The player's level at which each slot opens. */
    RUNE_SLOT_LEVELS: number[];
    /** By kind of refining: the goods that pay, the price of one, and the price of a batch. */
    RUNE_REFINE_COST: number[][];
  }
}
ConfigManager.instance.define("RUNE_SLOT_LEVELS", asNumbers);
ConfigManager.instance.define("RUNE_REFINE_COST", asNumberRows);

export type Rune = RuneEntry & GoodsTraits;

const TOP_LEVEL = 100;
export const HIGH_QUALITY = 7;
export const HIGH_GRADE_CAP = 300;
/** Runes of this son type hold nothing but essence. */
export const ESSENCE_RUNE = 7012;
export const TOP_ROLLED_GRADE = 20;
const LAST_PLAIN_QUALITY = 4;
const PRODUCT_OFFSET = 1_001_000;
/** A new rune resolves into so many times its cost factor. */
const WORTH_IN_FACTORS = 4;

export const templateOfRune = ({ tid }: Rune): GoodsTemp | undefined => TemplateManager.getGoodsTempsById(tid);
export const levelOf = ({ p1 }: Rune): number => p1 ?? 1;
export const isEssenceRune = ({ tid }: Rune): boolean => sonTypeOf(tid) === ESSENCE_RUNE;
export const isHighRune = (rune: Rune): boolean => (templateOfRune(rune)?.qua ?? 0) >= HIGH_QUALITY;
const costFactor = (rune: Rune): number => Number(templateOfRune(rune)?.p5 ?? 0);

export const randomAttrCount = (quality: number): number => Math.max(0, quality - LAST_PLAIN_QUALITY);

export const slotLevels = (): number[] => ConfigManager.instance.getDataByName(ConfigConst.RUNE_SLOT_LEVELS) ?? [];

/** Slots count from 1. */
export const isSlotOpen = (slot: number, level: number): boolean => level >= (slotLevels()[slot - 1] ?? Infinity);

/** A kind of rune is inlaid once at most. `inlaid` lists the runes by slot. */
export function fitsSlot(rune: Rune, slot: number, inlaid: readonly (Rune | undefined)[]): boolean {
  const isTwin = (other: Rune | undefined) => other && sonTypeOf(other.tid) === sonTypeOf(rune.tid);
  return !isEssenceRune(rune) && !inlaid.some((other, index) => index !== slot - 1 && isTwin(other));
}

/** In essence; nothing for a rune that cannot rise. */
export function upgradeCost(rune: Rune): number | undefined {
  if (isEssenceRune(rune) || levelOf(rune) >= TOP_LEVEL) return undefined;
  return getRuneConsume(levelOf(rune), costFactor(rune));
}

export function essenceSpentOn(rune: Rune): number {
  const costs = Array.from({ length: levelOf(rune) - 1 }, (_, index) => getRuneConsume(index + 1, costFactor(rune)));
  return sum(costs);
}

export const resolveYield = (rune: Rune): number => costFactor(rune) * WORTH_IN_FACTORS + essenceSpentOn(rune);

export function refineCost(kind: RefineKind, times: number): GoodsAmount {
  const rows = ConfigManager.instance.getDataByName(ConfigConst.RUNE_REFINE_COST);
  const [tid = 0, single = 0, batch = 0] = rows?.[kind - 1] ?? [];
  return { tid, count: times === REFINE_BATCH ? batch : single * times };
}

/** What a compose makes of this first rune; nothing when it cannot be the first. */
export function productOf(first: Rune): GoodsTemp | undefined {
  return TemplateManager.getGoodsTempsById(isHighRune(first) ? first.tid : first.tid + PRODUCT_OFFSET);
}

export const isComposable = (rune: Rune): boolean => !isEssenceRune(rune) && productOf(rune) !== undefined;

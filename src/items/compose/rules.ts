import type { ConditionSubject } from "@/core/conditions/addCondition";
import type { ConditionTest } from "@/core/conditions/rules";
import type { ForgeTemp } from "@/core/config/rows";
import { BagType, HELD_NEW_GOD_SUIT_BAGS, SOUL_BODY_BAGS } from "@/core/goods/BagType";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";

declare module "@/core/config/rows" {
  /** A recipe. It makes `nmat` from the materials, or, where it decomposes, the materials from `nmat`. */
  interface ForgeTemp {
    id: number;
    /** A `RecipeKind`. */
    mtype: number;
    name?: string;
    mat1?: number;
    ct1?: number;
    mat2?: number;
    ct2?: number;
    mat3?: number;
    ct3?: number;
    /** The fourth is shown as the cost. */
    mat4?: number;
    ct4?: number;
    /** Its category and sub category; for a decomposition, `p2` is the number of yields shown. */
    p1?: number;
    p2?: number;
    /** The kind of set that it belongs to. */
    stype?: number;
    sort?: number;
    /** Bag numbers, of which the first holds the worn pieces that count as material. */
    bag?: string;
    /** What unlocks it. `p4` is what that condition is about. */
    conditionType?: number;
    conditionValue?: number;
    p4?: ConditionSubject;
  }
}

export const RecipeKind = {
  Compose: 1,
  Decompose: 2,
  Special: 3,
  Further: 4,
  GodSuit: 5,
  SoulBody: 6,
  NewGodSuit: 7,
} as const;

export const MOST_AT_ONCE = { composed: 999, decomposed: 9999 } as const;

/** From these bags a batch takes single pieces, and names their recipe once for each. Of all else it takes what is held. */
export const PICKED_BAGS: readonly number[] = [
  BagType.Equipment,
  BagType.SoulRings,
  BagType.SoulBody,
  ...HELD_NEW_GOD_SUIT_BAGS,
];

export const decomposes = ({ mtype }: ForgeTemp): boolean =>
  mtype === RecipeKind.Decompose || mtype === RecipeKind.Special;

/** The four places of a recipe; one that is not set is empty. */
export function materialSlots({ mat1, ct1, mat2, ct2, mat3, ct3, mat4, ct4 }: ForgeTemp): (GoodsAmount | undefined)[] {
  const pair = (tid?: number, count?: number) => (tid && count ? { tid, count } : undefined);
  return [pair(mat1, ct1), pair(mat2, ct2), pair(mat3, ct3), pair(mat4, ct4)];
}

export function materialsOf(recipe: ForgeTemp): GoodsAmount[] {
  return mergeGoods(materialSlots(recipe).filter((slot) => slot !== undefined));
}

/** The bags whose worn pieces count as material, besides each material's own bag. */
export function wornBagsOf({ mtype, bag = "" }: ForgeTemp): readonly number[] {
  if (mtype === RecipeKind.SoulBody) return SOUL_BODY_BAGS;
  return [mtype === RecipeKind.NewGodSuit ? Number.parseInt(bag, 10) : BagType.WornEquipment];
}

/** A new god suit's recipe that names no bags takes nothing, so it can't be made. */
export const lacksBags = ({ mtype, bag }: ForgeTemp): boolean => mtype === RecipeKind.NewGodSuit && !bag;

export function timesComposable(recipe: ForgeTemp, held: (tid: number) => number): number {
  return Math.min(MOST_AT_ONCE.composed, ...materialsOf(recipe).map(({ tid, count }) => Math.floor(held(tid) / count)));
}

export function isUnlocked({ conditionType, conditionValue = 0, p4 }: ForgeTemp, test: ConditionTest): boolean {
  return !conditionType || test(conditionType, conditionValue, undefined, p4);
}

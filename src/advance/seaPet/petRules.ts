import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import type { CountOf } from "@/advance/shared/rules/Verdict";
import type { UpgradeTemp } from "@/core/config/rows";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";

declare module "@/core/config/rows" {
  interface UpgradeTemp {
    /** What one box of a mountain-sea pet holds, as a goods text. */
    boxGoods?: string;
  }
}

/** The goods that fills the boxes of a pet, and how many make one. */
export const boxFood = ({ p7, p2 }: UpgradeTemp) => ({ tid: Number(p7 ?? 0), count: Number(p2 ?? 0) });

/** What one box of a pet holds. */
export const boxContents = (pet: UpgradeTemp): GoodsAmount[] => parseGoodsList(pet.boxGoods);

export function boxesReady(pet: UpgradeTemp | undefined, countOf: CountOf): number {
  const { tid, count } = pet ? boxFood(pet) : { tid: 0, count: 0 };
  return count > 0 ? Math.floor(countOf(tid) / count) : 0;
}

/** The tasks that lead to a pet. */
export const tasksOf = (pet: UpgradeTemp | undefined): number[] => numbersOf(pet?.p6);

/** A pet's tasks begin when those of its forerunner are complete. */
export const forerunnerOf = ({ p1 }: UpgradeTemp): number => Number(p1 ?? 0);

import type { GoodsAmount } from "@/core/goods/goodsList";
import type { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { isClaimedOut } from "../model/rules";

/** Lays out tiers that are won as prizes. */
export function showTiers(cells: readonly LuckyDrawItem[], tiers: readonly FunnyBagVo[]): void {
  for (const [index, cell] of cells.entries()) {
    const tier = tiers[index];
    cell.show(tier?.rewardGoodsList[0], tier !== undefined && isClaimedOut(tier));
  }
}

/** Which of the tiers has just been won. No two of them hold the same. */
export const placeOfPrize = (tiers: readonly Pick<FunnyBagVo, "rewardList">[], { tid, count }: GoodsAmount): number =>
  tiers.findIndex(({ rewardList: [reward] }) => reward?.tempId === tid && reward.count === count);

import { lotterySlot } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";

declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** The free draws of a charge lottery that are left. */
    last_count?: number;
  }
}

/** The numbers of the slots, by level from 1. */
export const SLOTS: readonly (readonly number[])[] = [[1], [2, 3], [4, 5, 6], [7, 8, 9, 10]];

export interface LotteryPlace {
  level: number;
  index: number;
  key: string;
}

export const PLACES: readonly LotteryPlace[] = SLOTS.flatMap((slots, row) =>
  slots.map((index) => ({ level: row + 1, index, key: lotterySlot(row + 1, index) })),
);

/** What may be chosen for the slots of a level. Rounds after the last one listed are like it. */
export function prizesOfLevel(round: number, level: number): GoodsAmount[] {
  for (let listed = round; listed > 0; listed--) {
    const goods = parseGoodsList(TemplateManager.getConfigText(`free_draw_${listed}_${level}`));
    if (goods.length > 0) return goods;
  }
  return [];
}

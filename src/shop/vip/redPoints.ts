import { App } from "@/core/App";
import { sequence } from "@/core/utils/lists";
import { isPackBought } from "@/shop/packs/isPackBought";
import { priceInGoods } from "@/shop/packs/rules";
import { chooseGift, giftPacksOf } from "./rules";

export const isFirstBought = (grade: number): boolean => giftPacksOf(grade).slice(0, 1).every(isPackBought);

/** The first gift of a grade is at half price, and there once: whoever can well afford it is told. */
export function isGiftDue(grade: number): boolean {
  const [first] = giftPacksOf(grade);
  const price = first && priceInGoods(first);
  const isOffered = price !== undefined && grade <= App.vip.svipGrade && !isFirstBought(grade);
  return isOffered && App.goods.getCountByTId(price.tid) > price.count;
}

export const vipChecks = {
  /** Whether the gift on which the page opens is due. Only the page's own tab tells of it. */
  checkVipGiftRed: (): boolean => isGiftDue(chooseGift(App.vip.svipGrade, isFirstBought).shown),
  /** Whether the reward for a grade reached waits. */
  checkVipRedPoint: (): boolean => sequence(App.vip.svipGrade + 1).some((grade) => App.vip.canTakeReward(grade)),
};

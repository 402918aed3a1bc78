import { App } from "@/core/App";
import { sequence } from "@/core/utils/lists";
import { giftPacksOf } from "./rules";

const reachedGrades = (): number[] => sequence(App.vip.svipGrade + 1);

export const vipChecks = {
  /** Whether a grade reached has its first gift left, and the player can afford it. */
  checkVipGiftRed: (): boolean =>
    reachedGrades().some((grade) => {
      const [first] = giftPacksOf(grade);
      return first !== undefined && App.directBuy.isPackDue(first);
    }),
  checkVipRewardRed: (): boolean => reachedGrades().some((grade) => App.vip.canTakeReward(grade)),
  checkVipRedPoint: (): boolean => vipChecks.checkVipGiftRed() || vipChecks.checkVipRewardRed(),
};

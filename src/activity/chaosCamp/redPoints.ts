import { App } from "@/core/App";
import { parseGoodsList } from "@/core/goods/goodsList";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { isClaimedOut } from "../model/rules";
import { CHAOS_LUCK, roundOfPrize } from "./rules";

/** Whether a reward of the camp's tasks can be claimed. */
export const checkFunnyChaosFeedbackRed = (): boolean =>
  App.funny.getExistFunnyVoByType(ActivityType.ChaosTasks)?.hasReceiveBag === true;

export const checkChaosDrawRed = ({ isProcessing }: FunnyVo): boolean =>
  isProcessing && App.lottery.offer(CHAOS_LUCK, 1)?.affordable === true;

/** A treasure is left that the player can pay for, or the next round is open. */
export function checkChaosHuntRed(activity: FunnyVo): boolean {
  if (!activity.isProcessing) return false;
  const round = App.chaos.getTreasureHuntCurFloor(activity);
  const hasNext = activity.bagList.some((tier) => roundOfPrize(tier) > round);
  if (hasNext && App.chaos.treasureHuntBigRewardGeted(activity)) return true;
  const isEmpty = activity.bagList.filter((tier) => roundOfPrize(tier) === round).every(isClaimedOut);
  const canPay = parseGoodsList(activity.p4).every(({ tid, count }) => App.goods.getCountByTId(tid) >= count);
  return !isEmpty && canPay;
}

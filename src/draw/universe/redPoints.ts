/*
 * Works out the red dot of the step lotteries, with one check per kind behind the lottery switch.
 * The bar button takes the dot itself, and its check is also registered under the name
 * lotteryMythicalRed.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { LOTTERY_SWITCH, LotteryKind } from "./protocol";
import { drawsLeftToday, lotteryTerms, MOST_AT_ONCE } from "./rules";

/**
 * These cover what paysForDraw reads: draws used, goods held and VIP grade. A new input needs its
 * event here, or the dot goes stale.
 */
export const LOTTERY_EVENTS: readonly EventName[] = ["LOTTERY_INFO_UPDATE", "GOODS_UPDATE", "VIP_INFO_UPDATE"];

/** Whether draw items pay for ten draws. */
export function paysForDraw(kind: LotteryKind): boolean {
  const { itemId, itemPrice } = lotteryTerms(kind);
  const left = drawsLeftToday(kind, App.playerVo.vip, App.lottery.getPrizeInfo(kind));
  // At 100 items a draw, 1000 pass and 999 do not. Nine draws left fail with any number of items.
  return left >= MOST_AT_ONCE && App.goods.getSpendableCount(itemId) >= itemPrice * MOST_AT_ONCE;
}

export const lotteryDot = dotWhile(
  () => isopen(LOTTERY_SWITCH, false),
  dotOfChecks(
    Object.values(LotteryKind).map((kind) => () => paysForDraw(kind)),
    LOTTERY_EVENTS,
  ),
);

export const lotteryChecks = { lotteryMythicalRed: lotteryDot.check };

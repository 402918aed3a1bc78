import { App } from "@/core/App";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { LotteryMsgProxy } from "./LotteryMsgProxy";
import { parsePrize } from "./prizes";
import type { DrawResult } from "./protocol";

/** Presents what a draw has won in the reward box, when it is its turn. */
export function boxPrizes(result: DrawResult): void {
  App.aqueue.addAction(RewardBoxAction, result.i.map(parsePrize));
  LotteryMsgProxy.reportShown(result);
}

/** For a view that comes up only after something else: whoever closes the page before that finds the prizes in the box. */
export function boxUnlessShown(view: BaseUI<object>, result: DrawResult): void {
  view.own(() => {
    if (!view.initFinish) boxPrizes(result);
  });
}

import { App } from "@/core/App";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import { LotteryMsgProxy } from "./LotteryMsgProxy";
import { parsePrize } from "./prizes";
import type { DrawResult } from "./protocol";

/** Presents what a draw has won in the reward box, when it is its turn. */
export function boxPrizes(result: DrawResult): void {
  App.aqueue.addAction(RewardBoxAction, result.i.map(parsePrize));
  LotteryMsgProxy.reportShown(result);
}

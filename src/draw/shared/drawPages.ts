import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import { mergeGoods } from "@/core/goods/goodsList";
import { ActionQueueBase, ActionType } from "@/core/ui/actions/ActionQueueBase";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { LotteryMsgProxy } from "./LotteryMsgProxy";
import { parsePrize } from "./prizes";
import type { DrawResult } from "./protocol";

/** By luck type, how its page opens. The page itself then shows the result that waits for it. */
export const drawPages = new Registry<number, () => void>("draw pages");

class OpenDrawAction extends UnaskedPopupAction<[type: number]> {
  protected override execute(): void {
    const [type] = this.paramData;
    if (App.lottery.waitingTypes.includes(type)) drawPages.find(type)?.();
    this.overAction();
  }
}

/** For what the page did not show, as when the draw belonged to an event that is over. */
class ShowPrizesAction extends ActionQueueBase<[type: number]> {
  override readonly actionType = ActionType.OnMainScreen;

  override beforeCheck(): boolean {
    return !App.ui.isLoading;
  }

  protected override execute(): void {
    showWaitingPrizes(this.paramData[0]);
    this.overAction();
  }
}

/** Brings a player who left in the middle of a draw back to it. */
export function openUnseen(): void {
  for (const type of new Set(App.lottery.waitingTypes)) {
    App.aqueue.addAction(OpenDrawAction, type);
    App.aqueue.addAction(ShowPrizesAction, type);
  }
}

/** For whoever has left a draw's page before the answer came: the prizes lie in the reward box on the main screen. */
export function boxUntaken(): void {
  for (const type of new Set(App.lottery.waitingTypes)) App.aqueue.addAction(ShowPrizesAction, type);
}

/** Shows in the reward box what was won and never presented. */
export function showWaitingPrizes(type: number): void {
  const goods = takeResults(type).flatMap(presented);
  if (goods.length > 0) App.aqueue.addAction(RewardBoxAction, mergeGoods(goods));
}

function takeResults(type: number): DrawResult[] {
  const result = App.lottery.takeResult(type);
  return result ? [result, ...takeResults(type)] : [];
}

function presented(result: DrawResult) {
  LotteryMsgProxy.reportShown(result);
  return result.i.map(parsePrize);
}

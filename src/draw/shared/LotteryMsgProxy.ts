/*
 * Carries draws between the server and the player's state: requests and reports go out through
 * static methods, and pushes come in through `addEvent`. A result is parsed, queued in
 * `App.lottery`, noted in `App.goods.unseen` and then announced, upon which a `DrawDesk` may take
 * it. `reportShown` closes the circle once it is presented.
 */
import { App } from "@/core/App";
import { showServerNotice } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { msgTip } from "@/core/ui/msgTip";
import { parsePrize } from "./prizes";
import { type CostKind, DrawPush, DrawRequest, type DrawResult } from "./protocol";

export class LotteryMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(DrawPush.info, App.lottery.skgmInfo, GEvent.LOTTERY_SKGM);
    this.listen(DrawPush.result, this.onResult);
    this.listen(DrawPush.refused, ({ source, tip }) => {
      showServerNotice(tip, msgTip);
      DispatcherManager.dispatch(GEvent.LOTTERY_REFUSED, source);
    });
  }

  static lotterySkgmSend(type: number, kind: CostKind, draws: number): void {
    App.socket.sendArgs(DrawRequest.draw, type, 1, kind, draws);
  }

  static reportShown({ n }: DrawResult): void {
    App.socket.sendArgs(DrawRequest.shown, n);
    // `delete` answers true only for an entry that was there, so a second report of the same
    // result raises no further event.
    if (App.goods.unseen.delete(n)) DispatcherManager.dispatch(GEvent.POINT_CHANGE);
  }

  private onResult(result: DrawResult): void {
    // One that can't be read must not wait for its page.
    const prizes = result.i.map(parsePrize);
    // After result 7, a repeated 7 or 6 stops here and is not marked unseen again.
    if (!App.lottery.addResult(result)) return;
    // This must precede the events, since a page that shows the result at once removes the entry
    // again.
    App.goods.unseen.set(result.n, prizes);
    // The prizes are counted already, and the headers have begun to roll.
    DispatcherManager.dispatch(GEvent.POINT_CHANGE);
    DispatcherManager.dispatch(GEvent.LOTTERY_SKGM_GOODS, result);
  }
}

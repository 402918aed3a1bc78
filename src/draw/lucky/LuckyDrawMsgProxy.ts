/*
 * Sends the requests of the lucky draws and stores what the server pushes. The recharge page has a
 * request and a push of its own, the other pages share theirs.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type LuckyData, LuckyOp, LuckyPage, LuckyPush, LuckyRequest } from "./protocol";

export class LuckyDrawMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(LuckyPush.pages, (data) => this.store("drawData", data));
    this.listen(LuckyPush.recharge, (data) => this.store("drawData2", data));
  }

  static requestLuckyDraw(op: (typeof LuckyOp)[keyof typeof LuckyOp], page: LuckyPage): void {
    const id = page === LuckyPage.Recharge ? LuckyRequest.recharge : LuckyRequest.pages;
    App.socket.sendArgs(id, op, page);
  }

  /** More power may have earned a draw. */
  static refresh(): void {
    for (const page of [LuckyPage.Power, LuckyPage.Recharge]) LuckyDrawMsgProxy.requestLuckyDraw(LuckyOp.Refresh, page);
  }

  /**
   * An empty push leaves the old state standing. The data is stored before the event goes out,
   * because listeners read it back from App.luckyDraw.
   */
  private store(field: "drawData" | "drawData2", data: LuckyData | undefined): void {
    if (!data) return;
    App.luckyDraw[field] = data;
    DispatcherManager.dispatch(GEvent.LUCKYDRAW_UPDATE, data.drawn);
  }
}

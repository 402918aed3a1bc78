/*
 * Carries the escort messages between the server and `App.yaochi`: info and counts are merged into
 * the shared model before the update event goes out, so listeners read the new state, while
 * robbery results pass straight through as an event.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type YaoChiInfo, type YaoChiNumInfo, YaoChiPush, YaoChiRequest } from "./protocol";

export class YaoChiMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(YaoChiPush.info, this.__infoHandler);
    this.listen(YaoChiPush.counts, this.__countHandler);
    this.listen(YaoChiPush.robbery, (result) => DispatcherManager.dispatch(GEvent.YAOCHI_ROBBERY, result));
  }

  /** @param operation An `EscortOp`. */
  static sendYaochi(operation: number, b?: number, c?: number): void {
    App.socket.sendArgs(YaoChiRequest.act, operation, b ?? null, null, c ?? null);
  }

  private __infoHandler(info: Partial<YaoChiInfo>): void {
    this.oto(info, App.yaochi.yaochiInfo);
    // Has to follow the merge, because it reads the arrival second of the player's box from the
    // model.
    App.yaochi.checkBoxPoint();
    DispatcherManager.dispatch(GEvent.YAOCHI_INFO_UPDATE);
  }

  private __countHandler(counts: YaoChiNumInfo): void {
    const { yaochiNumInfo } = App.yaochi;
    for (const [kind, count] of Object.entries(counts)) {
      // Merged kind by kind, so a kind that the push leaves out keeps its count.
      yaochiNumInfo[kind] = Object.assign(yaochiNumInfo[kind] ?? {}, count);
    }
    DispatcherManager.dispatch(GEvent.YAOCHI_INFO_UPDATE);
  }
}

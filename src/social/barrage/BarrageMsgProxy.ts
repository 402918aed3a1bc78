/*
 * Carries comments between the server and the views. A push goes out as a `BARRAGE_COMMENTS` event
 * with its frame number, by which `FrameBarrageView` picks its own lines after asking here to
 * follow them.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { BarragePush, BarrageRequest } from "./protocol";

export class BarrageMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(BarragePush.comments, ({ frame, lines }) => {
      DispatcherManager.dispatch(GEvent.BARRAGE_COMMENTS, frame, lines);
    });
  }

  /** Follows (1) or leaves (2) the comments on a screen. */
  static attentionFrame(op: number, frame: number): void {
    App.socket.sendArgs(BarrageRequest.attention, op, frame);
  }
}

/*
 * Carries the glory deed records between server and client: it sends the request and mirrors the
 * push into App.gd, announcing GLORY_DEED_UPDATE for the views.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ALL_DEEDS, GloryDeedPush, GloryDeedRequest } from "./protocol";

export class GloryDeedMsgProxy extends MessageProxy {
  static reqGloryDeedInfo(kind = ALL_DEEDS, value: number | null = null): void {
    App.socket.sendArgs(GloryDeedRequest.info, kind, value);
  }

  protected override addEvent(): void {
    this.mirror(GloryDeedPush.info, App.gd.gloryDeedInfo, GEvent.GLORY_DEED_UPDATE);
  }
}

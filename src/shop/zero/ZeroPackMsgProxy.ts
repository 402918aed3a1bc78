/*
 * Ties the pushed state of the packs to the shared `zeroPackInfo` record, with `ZERO_PACK` as its
 * event.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ZeroPackPush } from "./protocol";

export class ZeroPackMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(ZeroPackPush.state, App.zerop.zeroPackInfo, GEvent.ZERO_PACK);
  }
}

/*
 * Stores each pushed envelope record in `App.redEnvelopes` and tells the listeners.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type RedEnvelopesInfo, RedEnvelopesPush } from "./protocol";

export class RedEnvelopesMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(RedEnvelopesPush.record, this.__redEnvelopesHandler);
  }

  private __redEnvelopesHandler(record: RedEnvelopesInfo): void {
    // The record is replaced whole, and before the event goes out, as listeners read it from
    // `App.redEnvelopes`.
    App.redEnvelopes.redEnvelopesInfo = record;
    DispatcherManager.dispatch(GEvent.RED_ENVELOPES_UP);
  }
}

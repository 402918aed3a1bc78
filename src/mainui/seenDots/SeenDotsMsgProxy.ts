/*
 * Takes the server's map of seen dots as the whole new state, storing it before the event goes out
 * so that listeners read the new map.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SeenDotsPush } from "./protocol";

export class SeenDotsMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(SeenDotsPush.all, (dots) => {
      App.seenDots.dots = dots;
      DispatcherManager.dispatch(GEvent.SEEN_DOTS);
    });
  }
}

import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { FairyGrowthMsgProxy } from "./growth/FairyGrowthMsgProxy";
import { FindFairyPush } from "./protocol";

/** The messages of the fairies. */
export class FindFairyMsgProxy extends FairyGrowthMsgProxy {
  protected override addEvent(): void {
    super.addEvent();
    this.mirror(FindFairyPush.record, App.ff.serverInfo, GEvent.FIND_FAIRY);
  }
}

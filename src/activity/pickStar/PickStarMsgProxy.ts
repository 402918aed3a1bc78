/*
 * Asks for the tower's floors and passes on what the server pushes, through `App.ps` and an event.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PickStarPush, TOWER_UI_DATA } from "./protocol";

export class PickStarMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(PickStarPush.tower, (floors) => {
      // Replaces the whole record, and does so before the event, so that listeners read the new
      // floors.
      App.ps.floorData = floors;
      DispatcherManager.dispatch(GEvent.PICK_STAR_INFO);
    });
  }

  static askForTower(): void {
    CommonMsgProxy.getUiData(TOWER_UI_DATA);
  }
}

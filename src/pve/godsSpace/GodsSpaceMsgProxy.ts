/*
 * Links the pushes of the gods' space to the records held by App.gsm, and sends the two expedition
 * requests.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SpaceOp, SpacePush, SpaceRequest } from "./protocol";

/** The messages of the gods' space. */
export class GodsSpaceMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // The manager's own objects are handed over here, so App.gsm has to exist before this runs.
    this.mirror(SpacePush.expedition, App.gsm.expeditionInfo, GEvent.GODS_SPACE_EXPEDITION);
    this.mirror(SpacePush.draw, App.gsm.drawInfo, GEvent.GODS_SPACE_DRAW_UPDATE);
  }

  static sendExpeditionOff(area: number): void {
    // Both requests share one message. The operation decides how its second number is read: an
    // area here, a camp in the sweep.
    App.socket.sendArgs(SpaceRequest.expedition, SpaceOp.Collect, area);
  }

  static sendExpeditionSweep(campId: number): void {
    App.socket.sendArgs(SpaceRequest.expedition, SpaceOp.Sweep, campId);
  }
}

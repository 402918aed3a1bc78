/*
 * Mirrors two pushes into the records of App.ra, each with its own event for the views and red
 * dots, and sends the claims for the daily reward and the experience; the claims themselves return
 * nothing to their caller.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { AuraOp, AuraPush, AuraRequest, AuraType } from "./protocol";

/** The messages of the role aura. */
export class RoleAuraMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(AuraPush.record, App.ra.serverInfo, GEvent.ROLE_AURA);
    this.mirror(AuraPush.hatch, App.ra.hatchInfo, GEvent.ROLE_AURA_HATCH);
  }

  static getDailyReward(type: AuraType = AuraType.Aura): void {
    App.socket.sendArgs(AuraRequest.claim, AuraOp.DailyReward, type);
  }

  static getExp(type: AuraType = AuraType.Aura): void {
    App.socket.sendArgs(AuraRequest.claim, AuraOp.Experience, type);
  }
}

/*
 * Adds the requests of the fire's own track, feeding and stepping up, to the shared card messages.
 * Neither method checks anything before it sends; the rules are in `FireTrack`.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { App } from "@/core/App";
import { FEED_ONE_GRADE, FireRequest, FireType } from "./protocol";

export class FireMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.fire);
  }

  /**
   * Sends the ids of the fuels without their counts.
   */
  static requestUpgrade(tids: number[]): void {
    App.socket.sendArgs(FireRequest.upgrade, FireType.grade, MAIN_TRACK, FEED_ONE_GRADE, tids);
  }

  static requestUpStep(): void {
    App.socket.sendArgs(FireRequest.upStep, FireType.step, MAIN_TRACK);
  }
}

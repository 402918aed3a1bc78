/*
 * Ties the shared card proxy to the talisman's model and adds one request.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";
import { TAKE_REWARD, TailsmanRequest } from "./protocol";

export class TailsmanMsgProxy extends CardMsgProxy {
  constructor() {
    // Read on construction, so the model must be on `App` by then.
    super(App.tailsman);
  }

  static getTimeLimReward(rewardId: number): void {
    App.socket.sendArgs(TailsmanRequest.timeLimitedReward, TAKE_REWARD, rewardId);
  }
}

/*
 * Ties the shared card messages to App.ride, which must exist by then.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class RideMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.ride);
  }
}

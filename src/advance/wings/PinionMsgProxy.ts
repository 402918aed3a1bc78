/*
 * Ties the shared card messages to `App.pinion`, which must exist before this is constructed.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class PinionMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.pinion);
  }
}

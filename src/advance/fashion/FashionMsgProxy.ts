/*
 * Runs the shared card messages on `App.fashion`, which has to be in place before this is
 * constructed.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class FashionMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.fashion);
  }
}

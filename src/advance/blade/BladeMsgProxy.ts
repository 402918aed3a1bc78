/*
 * Gives the shared card message proxy the model at `App.blade`, read at construction.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class BladeMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.blade);
  }
}

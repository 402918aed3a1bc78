/*
 * Connects the shared message handling of sets to the App.liqi manager.
 */
import { SetMsgProxy } from "@/advance/sets/SetMsgProxy";
import { App } from "@/core/App";

export class LiqiMsgProxy extends SetMsgProxy {
  constructor() {
    super(App.liqi);
  }
}

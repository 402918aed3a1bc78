/*
 * Connects the shared message handling of sets to the App.inher manager.
 */
import { SetMsgProxy } from "@/advance/sets/SetMsgProxy";
import { App } from "@/core/App";

export class InheritedMsgProxy extends SetMsgProxy {
  constructor() {
    super(App.inher);
  }
}

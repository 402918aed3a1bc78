import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class TailsmanMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.tailsman);
  }
}

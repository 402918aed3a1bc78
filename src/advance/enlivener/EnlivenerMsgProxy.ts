/*
 * Sets up two proxies for the enlivener, one on its card model and one on the equipment model
 * within it.
 */
import { SetMsgProxy } from "@/advance/sets/SetMsgProxy";
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";

export class EnlivenerMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.el);
  }
}

export class EnlivenerEquipMsgProxy extends SetMsgProxy {
  constructor() {
    super(App.el.equip);
  }
}

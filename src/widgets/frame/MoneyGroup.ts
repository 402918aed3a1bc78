import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { NumberUtil } from "@/core/utils/NumberUtil";
import type { PartsOf } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { builder } from "../builder";
import { moneyGroupSkin } from "./MoneyGroup.skin";

/** One currency or item with an amount. A tap on its icon says where to get more. */
export class MoneyGroup extends BaseUI<PartsOf<typeof moneyGroupSkin>> {
  override elastic = false;

  constructor(id = "MoneyGroup") {
    super(id, moneyGroupSkin);
    this.updateValue();
  }

  get goodsId(): number {
    return this.parts.myCostIcon.goodsTid;
  }

  set goodsId(tid: number) {
    this.parts.myCostIcon.goodsTid = tid;
  }

  updateValue(amount = 0): void {
    this.parts.myCostTxt.text = NumberUtil.getOldStoneString(amount);
  }

  /** Shows how many of the goods the player holds, from now on. */
  follow(tid: number): void {
    this.goodsId = tid;
    this.showHeld();
    this.setEventList(...HELD_COUNT_EVENTS);
  }

  /** Shows the count held at each of these events. */
  setEventList(...events: EventName[]): void {
    this.removeAllGevents();
    this.refreshOn(events, this.showHeld);
  }

  /** A coordinate of 0 is left as it is. */
  setxy(x: number, y: number): void {
    this.set({ x: x || this.x, y: y || this.y });
  }

  private showHeld(): void {
    this.updateValue(App.goods.getSeenCount(this.goodsId));
  }
}

export const moneyView = builder(MoneyGroup);

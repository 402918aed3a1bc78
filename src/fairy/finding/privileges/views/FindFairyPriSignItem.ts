import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { SignDayCell } from "./SignDayCell";

interface SignDay {
  day: number;
  reward: GoodsAmount[];
}

/** A day of the track. The next one is signed by a tap. */
export class FindFairyPriSignItem extends SignDayCell<SignDay> {
  constructor() {
    super("FindFairyPriSignItem", 84);
    this.refreshOn([GEvent.FIND_FAIRY]);
  }

  protected override dataChanged({ day, reward }: SignDay): void {
    const signed = App.ff.getSignDay();
    this.showDay({ day, reward, isTaken: day <= signed, isReady: day === signed + 1 && !App.ff.signToday });
  }

  protected override take(): void {
    FindFairyMsgProxy.requestSign();
  }
}

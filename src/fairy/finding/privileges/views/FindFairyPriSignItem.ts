import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Tween } from "@/engine";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { Fairy } from "../../protocol";
import { SignDayCell } from "./SignDayCell";

interface SignDay {
  day: number;
  reward: GoodsAmount[];
}

/** How many days rise, for a player with the fairy and for one without. */
const ENTERING = { gained: 12, missing: 20 } as const;
const GROUP = 4;
const RISE = { from: 100, ms: 100 } as const;

/** A day of the track. The next one is signed by a tap. */
export class FindFairyPriSignItem extends SignDayCell<SignDay> {
  constructor() {
    super("FindFairyPriSignItem", 84);
    this.refreshOn([GEvent.FIND_FAIRY]);
  }

  /** The days rise into place in groups. */
  protected override initData(): void {
    const isGained = App.ff.getStarGrade(Fairy.SignIn) > 0;
    if (!App.gamesetting.tweenPlay || this.itemIndex >= ENTERING[isGained ? "gained" : "missing"]) return;
    this.set({ shiftY: RISE.from, alpha: 0 });
    const wait = RISE.ms * Math.floor(this.itemIndex / GROUP);
    Tween.get<FindFairyPriSignItem>(this).wait(wait).to({ shiftY: 0, alpha: 1 }, RISE.ms);
  }

  protected override dataChanged({ day, reward }: SignDay): void {
    const signed = App.ff.getSignDay();
    this.showDay({ day, reward, isTaken: day <= signed, isReady: day === signed + 1 && !App.ff.signToday });
  }

  protected override take(): void {
    FindFairyMsgProxy.requestSign();
  }
}

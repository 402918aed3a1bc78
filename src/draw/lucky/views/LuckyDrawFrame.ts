import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { LuckyPage } from "../protocol";
import { isDayDrawEarned, LUCKY_EVENTS, luckyChecks } from "../redPoints";
import { LuckyDrawView } from "./LuckyDrawView";

const tabOf = (page: LuckyPage): Tab => ({
  key: page,
  label: `ld_tab_${page}`,
  title: "ld_title",
  background: sceneryName(`lucky_${page}`),
  page: () => new LuckyDrawView(page),
  redDot: { check: () => luckyChecks.checkLuckyDrawRed(page), events: LUCKY_EVENTS },
});

/** While a light runs, the player stays on its page. */
class LuckyFrame extends TabFrame {
  protected override initEvent(): void {
    this.addGevent(GEvent.LUCKY_DRAWING, (drawing) => this.parts.tabRow.set({ touchChildren: !drawing }));
  }
}

/** A card's draw takes a payment each day. */
const cardTabOf = (page: LuckyPage): Tab => ({
  ...tabOf(page),
  shown: () => isChargingOpen() || isDayDrawEarned(page),
});

/** The draws that power and the privilege cards earn. */
export class LuckyDrawFrame extends LuckyFrame {
  constructor(id: string) {
    super(id, [tabOf(LuckyPage.Power), cardTabOf(LuckyPage.SecondCard), cardTabOf(LuckyPage.ThirdCard)]);
  }
}

/** The draw of a day's recharge. */
export class PurpleLuckyDrawFrame extends LuckyFrame {
  constructor(id: string) {
    super(id, [tabOf(LuckyPage.Recharge)]);
  }

  protected override initView(): void {
    App.luckyDraw.isLogin = false;
    DispatcherManager.dispatch(GEvent.DAY_HIDE_RED);
  }
}

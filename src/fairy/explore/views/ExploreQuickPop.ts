/*
 * Asks whether to finish a running exploration at once, and for how much. The place arrives
 * through preData, which has to run before initData draws. Each heartbeat then works out the time
 * left and the price again, and the popup closes by itself once no time is left.
 */
import { App } from "@/core/App";
import type { ExploreTaskTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { bodyText, footer, primaryButton } from "@/widgets/theme";
import { ExploreMsgProxy } from "../ExploreMsgProxy";
import { quickCost } from "../rules";

const popSkin = skin("ExploreQuickPop", () => {
  const descTxt = bodyText({ textAlign: "center" });
  const cost = costLine();
  const singleBtn = primaryButton("explore_finish");
  const frameGroup = popGroup("explore27", descTxt, cost, footer(singleBtn));
  return { root: frameGroup, parts: { frameGroup, descTxt, cost, singleBtn } };
});

/** Ends one exploration at once: the first of each day for nothing. */
export class ExploreQuickPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private place: ExploreTaskTemp | undefined;
  /**
   * The price last drawn. It starts undefined, not 0, so that a free first finish still counts as
   * a change and sets the cost line.
   */
  private price: number | undefined;

  constructor() {
    super("ExploreQuickPop", popSkin);
  }

  override preData(place: ExploreTaskTemp): void {
    this.place = place;
  }

  protected override initData(): void {
    const { cost, singleBtn } = this.parts;
    cost.bind(singleBtn, () => this.finish(), { redDot: false });
    this.refreshOn([QVEvent.HEARTBEAT, GEvent.EXPLORE_INFO], this.updateView);
    this.updateView();
    reportClosing(this, GuideView.SingleExplore);
  }

  protected override openEffectComplete(): void {
    App.guide.execute(GuideView.SingleExplore, 1, this.parts.singleBtn);
  }

  private updateView(): void {
    const { place } = this;
    // A missing place counts as no time left. So does a place without a run, whose end of 0 makes
    // the difference negative.
    const left = place ? App.explore.getEndTimeByTime(place.sonType) - App.clock.serverSecond : 0;
    if (!place || left <= 0) {
      this.__closeBtnHandler();
      return;
    }
    // Each 10 minutes begun cost 5 points: 1500 seconds left are 2.5 steps, rounded up to 3, so 15
    // points. The price is 0 while today's free finish is unused.
    const price = quickCost(left, App.explore.exploreInfo.quick ?? 0);
    const time = DateUtil.formatDateBySec5_3(left);
    this.parts.descTxt.richText = Language.getString(price ? "explore_quick" : "explore_quick_free", place.name, time);
    // Updated only when the price changes, though this method runs on each heartbeat.
    if (price !== this.price) this.parts.cost.cost = { tid: Currency.point, count: price };
    this.price = price;
  }

  private finish(): void {
    if (this.isCloseing || !this.place) return;
    ExploreMsgProxy.finishNow(this.place.sonType);
    this.__closeBtnHandler();
  }
}

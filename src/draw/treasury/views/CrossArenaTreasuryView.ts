/*
 * Runs the treasury screen, where coins buy draws from a pool that is refreshed for a price, or
 * free once it is empty. The draw desk takes what each button sells from offer(), sends the draw
 * through the proxy and hands the result to the prize popup, which gets playEffect to run. Pool
 * data lives in App.treasury; the view keeps no copy and redraws from it on CS_DRAW. Refreshing
 * goes past the desk, so it checks the desk's session and the tap guard itself.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import type { DrawOffer } from "@/draw/shared/prices";
import { CostKind } from "@/draw/shared/protocol";
import { popPrizes } from "@/draw/universe/views/LotteryResultPop";
import { type PartsOf, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { TREASURY_COIN, TREASURY_SOURCE } from "../protocol";
import { isUntouched, priceOf, TEN, treasuryPrices } from "../rules";
import { TreasuryMsgProxy } from "../TreasuryMsgProxy";
import { treasurySkin } from "./CrossArenaTreasuryView.skin";

const FLIGHT = { swell: 1.2, ms: 600 };
const ICON = 66;
/** A second refresh would throw away, and pay for, the pool that the first one brings. */
const REFRESH_PAUSE = 10_000;

/** A pool of prizes that empties with every draw, and is then dealt anew. */
export class CrossArenaTreasuryView extends BaseUI<PartsOf<typeof treasurySkin>> {
  private readonly desk = new DrawDesk(this, {
    type: TREASURY_SOURCE,
    send: ({ draws }) => TreasuryMsgProxy.getDraw(draws),
    present: (result) => popPrizes(result, (done) => this.playEffect(done)),
  });
  private readonly guard = new TapGuard(REFRESH_PAUSE);

  constructor() {
    super("CrossArenaTreasuryView", treasurySkin);
  }

  private get dropsLeft(): number {
    return App.treasury.getReaminDrawNum() ?? 0;
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, refreshBtn, freeBtn, boxBtn } = this.parts;
    this.desk.bind(oneBtn, () => this.offer(1));
    // With 25 drops left this sells 10, with 3 left it sells 3.
    this.desk.bind(tenBtn, () => this.offer(Math.min(this.dropsLeft, TEN)));
    this.onTap(refreshBtn, this.refresh);
    this.onTap(freeBtn, this.refresh);
    this.onTap(boxBtn, () => void App.ui.showPopup("HelpDescFrame", "TREASURY"));
    this.refreshOn([GEvent.CS_DRAW], this.onPool);
  }

  protected override initData(): void {
    this.parts.moneyLab.follow(TREASURY_COIN);
    this.updateView();
    this.desk.showNext();
  }

  private onPool(): void {
    // A changed pool ends the pause early, so another refresh need not wait it out.
    this.guard.release();
    this.updateView();
  }

  private offer(draws: number): DrawOffer | undefined {
    // An empty or unknown pool has nothing to sell. This also stops the second button's count of 0
    // from becoming an offer of no draws.
    if (this.dropsLeft === 0) return undefined;
    const cost = { id: TREASURY_COIN, count: priceOf(draws) };
    const affordable = App.goods.getCountByTId(cost.id) >= cost.count;
    // Just a full ten gets the lower price. Seven remaining drops cost seven times the single
    // price, so they are not marked as a saving.
    return { draws, kind: CostKind.First, cost, affordable, saves: draws === TEN };
  }

  private updateView(): void {
    const { greatList, itemList, refreshBtn, freeBtn, leftTxt, tenBtn } = this.parts;
    const { curDrawData: pool } = App.treasury;
    const slots = App.treasury.getDrawData();
    greatList.items = slots.filter(({ isBigReward }) => isBigReward);
    itemList.items = slots.filter(({ isBigReward }) => !isBigReward);
    // Skips the dropsLeft getter, which turns an unknown count into 0. Without a count the free
    // button stays hidden, and without a pool the paid one is disabled.
    const isEmpty = App.treasury.getReaminDrawNum() === 0;
    freeBtn.visible = isEmpty;
    refreshBtn.set({
      visible: !isEmpty,
      enabled: pool !== undefined && !isUntouched(pool),
      label: Language.getString("crossarena82", treasuryPrices().refresh),
    });
    leftTxt.richText = Language.getString("treasury_left", this.dropsLeft);
    // With nothing left the label falls back to ten rather than showing 0.
    tenBtn.parts.drawBtn.label = Language.getString("treasury_ten", Math.min(this.dropsLeft || TEN, TEN));
    this.desk.reprice();
  }

  private refresh(): void {
    const price = this.dropsLeft > 0 ? treasuryPrices().refresh : 0;
    // A price of 50 against 30 coins leaves 20 missing, and that shortfall is what the alert is
    // given. An empty pool has price 0, so it passes without coins.
    const missing = price - App.goods.getCountByTId(TREASURY_COIN);
    if (this.desk.session.busy) return;
    // The guard is asked last, so that a tap refused for a running draw or for lack of coins does
    // not use up the pause.
    if (price > 0 && missing > 0) OutputAlert.show(TREASURY_COIN, missing);
    else if (this.guard.accept()) TreasuryMsgProxy.refresh();
  }

  /** What was drawn flies out of its slots. Where nothing does, as after a reload, the prizes show at once. */
  private playEffect(done: () => void): void {
    const { greatList, itemList } = this.parts;
    const drawn = new Set(App.treasury.getDrawItem());
    const rows = [...greatList.rows, ...itemList.rows].filter(({ data }) => data && drawn.has(data.index));
    // The popup waits for done, so it has to be called on this path too, and not just after the
    // flight.
    if (rows.length === 0 || !App.gamesetting.tweenPlay) {
      done();
      return;
    }
    for (const row of rows) {
      // Passing through global coordinates accounts for the position of both lists and for the
      // larger scale of the great one. The icon is anchored at its middle, so it swells and
      // shrinks around the slot's centre.
      const middle = row.localToGlobal(row.width / 2, row.height / 2);
      const { x, y } = this.globalToLocal(middle.x, middle.y);
      const half = ICON / 2;
      const icon = this.addChild(goodsItem({ size: ICON, x, y, anchorOffsetX: half, anchorOffsetY: half }));
      // Keeps the layout from placing the icon, whose x and y belong to the tween.
      icon.includeInLayout = false;
      icon.data = row.data?.goodsInfo;
      Tween.get(icon)
        .to({ scaleX: FLIGHT.swell, scaleY: FLIGHT.swell }, FLIGHT.ms)
        .to({ scaleX: 0, scaleY: 0, x: this.width / 2, y: this.height / 2 }, FLIGHT.ms)
        .call(() => icon.dispose());
    }
    // Both legs of the flight last 600 ms, so done follows after 1200 ms. A further leg in the
    // tween has to lengthen this too.
    ClockManager.setTimeout(done, this, 2 * FLIGHT.ms);
  }
}

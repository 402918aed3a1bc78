/*
 * Runs the egg screen: taps become requests, and draw results become prizes on show. A tap passes
 * the checks in strike or askRefresh, begins the session and sends the request with the id of the
 * activity's first tier. A result comes back through showNext, is held for a moment while the
 * shells are seen, and is then shown by finish. A new nest brings no such wait: updateView
 * recognises it by comparing it with the last one shown and ends the session there.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import type { DrawResult } from "@/draw/shared/protocol";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { type PartsOf, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { ActivityType } from "../../model/ActivityType";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import type { TierExtra } from "../../model/protocol";
import { ActivityView } from "../../tiers/views/ActivityView";
import { EGG_HAMMER, EGG_LUCK, EGG_ODDS, EggOp, eggsLeft, refreshPrice } from "../rules";
import { eggsSkin } from "./LuckyEggsView.skin";

/** Under this key the question before a paid refresh may be silenced. */
const PROMPT_KEY = 13;
/** The shells are seen before the prizes cover them. */
const ADMIRE_MS = 500;
/** The prizes pass by, to and fro, and rest at each end. */
const STRIP = { tripMs: 6000, restMs: 1000 };

/** Eggs to break with hammers. One of each nest holds something fine. */
export class LuckyEggsView extends ActivityView<PartsOf<typeof eggsSkin>> {
  private readonly session = new DrawSession(this, ActivityType.LuckyEggs);
  /**
   * The result that has been taken but not yet shown. While it is set, strikes and refreshes are
   * ignored and no further result is taken.
   */
  private result: DrawResult | undefined;
  /** How often the nest had been refreshed when it was last shown, and how many of its eggs were whole. */
  private shownNest: { refreshes: number; left: number } | undefined;

  constructor() {
    super("LuckyEggsView", eggsSkin);
    // Both this and finish go through reward, which clears the result first, so the prizes are
    // boxed once whichever comes earlier.
    this.own(() => this.reward());
  }

  protected override initEvent(): void {
    const { oddsBtn, eggs, refreshBtn, addBtn, allBtn } = this.parts;
    this.onTap(oddsBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, EGG_ODDS));
    this.onTap(refreshBtn, this.askRefresh);
    this.onTap(addBtn, () => OutputAlert.showSources(EGG_HAMMER));
    this.onTap(allBtn, () => this.strike({ op: EggOp.BreakAll }));
    for (const [index, egg] of eggs.entries()) this.onTap(egg, () => this.strikeOne(index + 1));
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.showNext);
    // The hammers held decide the red dot on the button that breaks all. A redraw for their sake
    // drops no eggs, as neither the refresh count nor the number of whole eggs has changed.
    this.refreshOn(HELD_COUNT_EVENTS, this.redraw);
  }

  protected override initData(): void {
    const { strip, bigView } = this.parts;
    const pool = (TemplateManager.getLuckTemplete(EGG_LUCK)?.preview ?? "").split(",")[0];
    strip.goods = previewGoods(pool);
    bigView.data = new GoodsInfo(this.funnyData?.p3, 1);
    TweenPlugin.showLogoTweenWithDiffusion(bigView);
    Tween.get(strip).wait(STRIP.restMs).call(this.moveStrip, this);
    this.showNext();
  }

  /** How far it goes is known only once it has been laid out. */
  private moveStrip(): void {
    const { strip } = this.parts;
    // The present position tells the direction: from 0 it goes to the far end, from anywhere else
    // back to 0. There and back takes 2 × (6000 + 1000) = 14,000 ms, and the call at the end of
    // each trip starts the next.
    const scrollH = strip.scrollH > 0 ? 0 : strip.maxScrollH;
    Tween.get(strip).to({ scrollH }, STRIP.tripMs).wait(STRIP.restMs).call(this.moveStrip, this);
  }

  protected updateView({ showEnd, isProcessing, actData, p2: refreshes }: FunnyVo): void {
    const { timeLab, eggs, refreshTxt, refreshBtn, addBtn, allBtn } = this.parts;
    const { eggs: nest = {} } = actData.p5;
    const left = eggsLeft(actData.p5);
    // With no egg left the button asks for a new nest, which costs nothing, whatever free
    // refreshes remain.
    const price = left > 0 ? refreshPrice(actData.p1) : 0;
    timeLab.endSecond = showEnd;
    const { shownNest } = this;
    // Either sign is needed. A refresh of an untouched nest leaves 8 whole eggs as before but
    // raises the count of refreshes; a new nest after the last egg takes the whole ones from 0 to
    // 8. Breaking one, 8 to 7, is neither, and the first showing has nothing to compare with.
    const isFresh = shownNest !== undefined && (refreshes !== shownNest.refreshes || left > shownNest.left);
    this.shownNest = { refreshes, left };
    // This ends the session that renew began.
    if (isFresh) this.session.end();
    // The nest is numbered from 1 and the widgets from 0. A number that the nest lacks is shown as
    // a whole egg.
    for (const [index, egg] of eggs.entries()) egg.show(nest[index + 1] ?? {}, isFresh);
    refreshBtn.enabled = allBtn.enabled = isProcessing;
    refreshTxt.visible = addBtn.visible = isProcessing;
    refreshTxt.text = price ? Language.getString("eggs_price", price) : Language.getString("task42");
    // Together these two dots light up on the same terms as the red dot of the tab: a new nest to
    // be had, or a hammer to use.
    showRedPoint(refreshBtn, isProcessing && left === 0);
    showRedPoint(allBtn, isProcessing && left > 0 && App.goods.getCountByTId(EGG_HAMMER) > 0);
  }

  private strikeOne(egg: number): void {
    // A tap on a shell is ignored without a tip.
    if (!this.funnyData?.actData.p5.eggs?.[egg]?.s) this.strike(egg);
  }

  private strike(extra: TierExtra): void {
    const { funnyData } = this;
    if (!funnyData || this.result) return;
    // The order decides which answer the player gets: an event that is over comes before an empty
    // nest, and that before a lack of hammers. The session begins last, so a refused tap doesn't
    // leave it busy.
    if (!funnyData.isProcessing) showTip("public035");
    else if (eggsLeft(funnyData.actData.p5) === 0) showTip("eggs_none");
    else if (App.goods.getCountByTId(EGG_HAMMER) < 1) OutputAlert.show(EGG_HAMMER, 1);
    else if (this.session.begin()) this.send(extra);
  }

  private send(extra: TierExtra): void {
    // The request needs a tier's id, and the first one serves for every operation; what is asked
    // for lies in the extra.
    const [tier] = this.funnyData?.bagList ?? [];
    if (tier) FunnyMsgProxy.sendReceiveReward(tier.id, null, extra);
  }

  /** Until the new nest is here, a tap would fall on its eggs, or pay for yet another. */
  private renew(op: number): void {
    if (this.session.begin()) this.send({ op });
  }

  private askRefresh(): void {
    const { funnyData } = this;
    if (!funnyData || this.session.busy || this.result) return;
    const { p1: freeLeft, p5 } = funnyData.actData;
    const price = refreshPrice(freeLeft);
    const confirm = () => this.renew(EggOp.Refresh);
    if (!funnyData.isProcessing) showTip("public035");
    else if (eggsLeft(p5) === 0) this.renew(EggOp.NewNest);
    else if (funnyData.p2 >= App.funny.getLuckEggTotalCount()) showTip("shop67");
    else if (price === 0) Alert.show(Language.getString("eggs12"), { confirm });
    else if (App.goods.getCountByTId(Currency.point) < price) OutputAlert.show(Currency.point, price);
    else Alert.show(Language.getString("eggs10", Color.s41ff28, price), { promptKey: PROMPT_KEY, confirm });
  }

  /** Also what a reload has cut off. */
  private showNext(): void {
    // A result that arrives while another is held is left where it is; finish calls this method
    // again to fetch it.
    if (this.result) return;
    this.result = App.lottery.takeResult(ActivityType.LuckyEggs);
    if (!this.result) return;
    this.session.answered();
    ClockManager.setTimeout(this.finish, this, ADMIRE_MS);
  }

  private finish(): void {
    // The timer may fire after the view is gone.
    if (this.disposed) return;
    this.reward();
    this.session.end();
    this.showNext();
  }

  private reward(): void {
    const { result } = this;
    if (!result) return;
    // Cleared before the prizes are shown, so a second call finds nothing to show.
    this.result = undefined;
    boxPrizes(result);
  }
}

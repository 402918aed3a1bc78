/*
 * Shows one grade's gift at a time, with buttons to buy it, to recharge or to turn to other
 * grades. `showCanGetReward` chooses the grade on opening and `turnTo` changes it; both set
 * `grade` first and then redraw the bar, the tip and the gift from it. Changes to packs or goods
 * redraw at once through `updateView`, whereas new VIP data first lets the experience bar roll up
 * and redraws at the end. What is on offer is looked up afresh each time instead of being stored.
 */
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseGesturePlugin } from "@/core/ui/plugins/BaseGesturePlugin";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { type PartsOf, Tween } from "@/engine";
import { clamp } from "@/engine/math";
import { countToRenewal } from "@/shop/goods/views/countToRenewal";
import { isPackBought } from "@/shop/packs/isPackBought";
import { PackAction } from "@/shop/packs/PackAction";
import { priceInGoods } from "@/shop/packs/rules";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { VipTab } from "../protocol";
import { isFirstBought, isGiftDue } from "../redPoints";
import { chooseGift, giftPacksOf, highestShownGrade } from "../rules";
import { giftPicture } from "../vipArt";
import { vipviewSkin } from "./Vipview.skin";

const SWIPE = 60;
/** How high the middle of the gift floats. */
const GIFT_MIDDLE = 154;
const ROLL_MS = 900;
const SWAP = { ms: 150, scale: 0.75 };

/** The gifts that each VIP grade may buy. */
export class Vipview extends BaseUI<PartsOf<typeof vipviewSkin>> {
  /** The experience on the bar, which rises to the player's after a payment. */
  shownExp = App.vip.svipgp;
  /**
   * The grade asked for through `preData`; 0 leaves the choice to `chooseGift`.
   */
  private defaultIndex = 0;
  private grade = 0;
  /**
   * The grade last drawn by `showGift`; -1 marks that nothing has been drawn, since 0 is a real
   * grade.
   */
  private drawnGrade = -1;
  /**
   * Field initialisers run right after `super`, so the skin's parts must exist once the base
   * constructor returns.
   */
  private readonly action = new PackAction(this.parts.buyBtn, this.parts.timeTxt);
  private readonly swipe = new BaseGesturePlugin(this.parts.stage);

  /** @param titleChanged Told whether the shown grade is a super one. */
  constructor(private readonly titleChanged: (isSuper: boolean) => void) {
    super("Vipview", vipviewSkin);
  }

  /** @param grade The grade to open on, in place of the one with a gift to buy. */
  preData(grade = 0): void {
    this.defaultIndex = grade;
    if (this.initFinish) this.showCanGetReward();
  }

  protected override initEvent(): void {
    const { rechargeBtn, goBtn, buyBtn, leftBtn, rightBtn, tipView, linkBtn } = this.parts;
    rechargeBtn.visible = isChargingOpen();
    this.onTap(rechargeBtn, () => SwitchHelps.openRecharge());
    this.onTap(goBtn, () => SwitchHelps.openRecharge());
    this.onTap(leftBtn, () => this.turnTo(this.grade - 1));
    this.onTap(rightBtn, () => this.turnTo(this.grade + 1));
    this.onTap(tipView, () => this.turnTo(this.grade + 1));
    this.onTap(linkBtn, () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, VipTab.Powers, this.grade));
    this.onTap(buyBtn, () => {
      // Looked up at the tap, so the purchase goes by the grade shown and the packs bought at that
      // moment.
      const gift = this.giftOnOffer();
      if (gift) this.action.run(gift);
    });
    this.swipe.on("complete", ({ distX }) => {
      // A swipe to the right goes back: at grade 4 a distance of 80 leads to 3 and one of -80 to
      // 5. Less than 60 either way does nothing.
      if (Math.abs(distX) >= SWIPE) this.turnTo(this.grade - Math.sign(distX));
    });
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.rollExp);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE], this.updateView);
  }

  protected override initView(): void {
    TweenPlugin.showArrowTween(this.parts.leftBtn, -1);
    TweenPlugin.showArrowTween(this.parts.rightBtn, 1);
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    // Index 0 puts the frame behind the gift and the arrows.
    this.parts.stage.addChildAt(frameBone({ horizontalCenter: 0, bottom: GIFT_MIDDLE }), 0);
  }

  protected override initData(): void {
    countToRenewal(this.parts.timeTxt, DateUtil.getDistance3Or6Sec);
    this.showCanGetReward();
  }

  protected override removeEvent(): void {
    this.swipe.dispose();
  }

  private showCanGetReward(): void {
    const { shown, announced } = chooseGift(App.vip.svipGrade, isFirstBought, this.defaultIndex);
    // Must come before the calls below, which read `grade`.
    this.grade = shown;
    this.showExp();
    // The tip should name another grade than the page. If grade 2 is the highest with its first
    // gift left, `chooseGift` gives 2 for both, and the tip moves on to 3.
    this.announce(announced === shown ? shown + 1 : announced);
    this.updateView();
  }

  private turnTo(grade: number): void {
    const shown = clamp(grade, 0, highestShownGrade(App.vip.svipGrade));
    // At either end of the range the clamp gives back the current grade, and the page stays still
    // instead of being redrawn.
    if (shown === this.grade) return;
    this.grade = shown;
    this.showExp();
    this.announce(shown + 1);
    this.updateView();
  }

  /** The tip leads to the next grade, so the last one shown has none. */
  private announce(grade: number): void {
    this.parts.tipView.setVip(this.grade < highestShownGrade(App.vip.svipGrade) ? grade : 0);
  }

  /** The first gift of the grade, or the second once that is bought. */
  private giftOnOffer(): GiftPackTemp | undefined {
    // Undefined if the grade has no packs, or a single one that is already bought.
    const [first, second] = giftPacksOf(this.grade);
    return first && isPackBought(first) ? second : first;
  }

  private updateView(): void {
    const { grade } = this;
    const gift = this.giftOnOffer();
    if (!gift) return;
    const { leftBtn, rightBtn, buyBtn, goBtn, linkBtn } = this.parts;
    const isReached = grade <= App.vip.svipGrade;
    leftBtn.visible = grade > 0;
    rightBtn.visible = grade < highestShownGrade(App.vip.svipGrade);
    linkBtn.set({ label: Language.getString("vippre2", StringUtil.getVipStr(grade)), visible: grade > 0 });
    this.titleChanged(grade > TOP_VIP_GRADE);
    this.showGift(gift);
    this.action.show(gift, isGiftDue(grade));
    // Can only hide the button, never bring it back, so it has to follow `action.show`.
    buyBtn.visible &&= isReached;
    // For a grade not yet reached, this button appears in place of the purchase if paying is
    // possible; otherwise neither is shown.
    goBtn.visible = !isReached && isChargingOpen();
    // Passing undefined hides the former price for grades that are still out of reach.
    this.showFormerPrice(isReached ? gift : undefined);
  }

  /** The first gift is the second one at a lower price. */
  private showFormerPrice(gift: GiftPackTemp | undefined): void {
    const { formerGroup, formerIcon, formerTxt } = this.parts;
    const [first, second] = giftPacksOf(this.grade);
    // Compares row objects by identity, so this relies on the table returning the same object at
    // each lookup. Once the second pack is on offer there is no former price to show.
    const former = gift && gift === first && second ? priceInGoods(second) : undefined;
    formerGroup.visible = former !== undefined;
    if (!former) return;
    formerIcon.icon = IconManager.getGoodsSmallIconSrc(former.tid);
    formerTxt.text = Language.getString("shop14", former.count);
  }

  /** Another grade's gift takes the place of the last in passing. */
  private showGift(gift: GiftPackTemp): void {
    const { giftImg, awardView, titleTxt, rewardGroup } = this.parts;
    const { grade } = this;
    // Keeps the grade and the gift of this call, as it may run only later, in the middle of the
    // swap.
    const fill = () => {
      giftImg.source = giftPicture(grade);
      titleTxt.text = Language.getString("vip_gift_title", StringUtil.getVipStr(grade));
      rewardGroup.goods = previewGoods(gift.preview);
    };
    const isFirst = this.drawnGrade < 0;
    // The first drawing and a refresh of the same grade, such as after a purchase, need no
    // animation.
    if (isFirst || grade === this.drawnGrade) fill();
    else {
      // Dropping the running swap also drops its pending `fill`, so in quick turning a skipped
      // grade doesn't appear late. The new swap starts from the zoom and alpha reached so far and
      // still ends at 1. The contents change after 150 ms, when the view is fully transparent.
      Tween.removeTweens(awardView);
      Tween.get(awardView).to({ zoom: SWAP.scale, alpha: 0 }, SWAP.ms).call(fill).to({ zoom: 1, alpha: 1 }, SWAP.ms);
    }
    this.drawnGrade = grade;
  }

  private rollExp(): void {
    // A second payment during the roll goes on from the value now on the bar, without two tweens
    // setting `shownExp` at once.
    Tween.removeTweens(this);
    // The 1 asks for one decimal, and with it for the rolling display, in which the grade follows
    // the moving experience.
    Tween.get<Vipview>(this, { onChange: () => this.showExp(1) })
      .to({ shownExp: App.vip.svipgp }, ROLL_MS)
      .call(() => {
        // Without decimals, the bar returns to the player's real grade and the page's target.
        this.showExp();
        this.updateView();
      });
  }

  private showExp(decimals = 0): void {
    // During the roll the grade is derived from `shownExp`, so the bar fills and starts anew at
    // each grade passed on the way.
    const grade = decimals ? App.vip.getGradeByExp(this.shownExp) : App.vip.svipGrade;
    // At rest the bar counts towards the page's grade if that is further off: for a player of
    // grade 3, page 6 counts to 6, while page 2 still counts to 4. While rolling, the target 0
    // leaves it at the next grade.
    this.parts.expView.show(this.shownExp, grade, decimals ? 0 : this.grade, decimals);
  }
}

/*
 * Draws one pass from the state in App.flg and turns taps into claim requests or the purchase
 * popup. initData wires the buttons and draws once; afterwards each FU_LI_GUAN event runs
 * updateView, which reads the model again and sets every part from it. The page keeps no progress
 * of its own except the step last shown, so claims only send a request and the redraw follows the
 * model's event. Tier claims and the claim button share one tap guard.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { priceInGoods, priceInYuan } from "@/shop/packs/rules";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import type { TrackTier } from "@/widgets/track/TrackTier";
import { featuredGoods } from "../bestGoods";
import { FLGMsgProxy } from "../FLGMsgProxy";
import { getFuLiGuanTogIcon, getFuLiGuanTogUnselIcon, passBanner } from "../passArt";
import { type PassTrack, passTracks } from "../passTracks";
import { PassTrackId } from "../protocol";
import { rewardsOf, targetOf } from "../rules";
import { passViewSkin } from "./PassView.skin";

/** The page of one pass: its goals, what they give, and the way to buy it. Any frame may show it. */
export class PassView extends BaseUI<PartsOf<typeof passViewSkin>> {
  /**
   * Undefined for a type that passTracks does not hold. Every read of it has a fallback, so a new
   * read needs one too.
   */
  private readonly track: PassTrack | undefined;
  private readonly guard = new TapGuard();
  /**
   * The step that showStep drew last. It starts at 0, so a first step of 1 counts as a change and
   * fills in the finest reward.
   */
  private step = 0;

  constructor(readonly passType: number) {
    super("PassView", passViewSkin);
    this.track = passTracks.find(passType);
  }

  /**
   * updateView skips the guide while the page is hidden, and showStep moves the track only when
   * the step changes, so both are made up for here.
   */
  pageShown(): void {
    this.parts.track.showCurrent();
    this.report();
  }

  protected override initData(): void {
    const { track, bannerImg, activeBtn, getAllBtn, helpBtn } = this.parts;
    bannerImg.type = passBanner(this.passType);
    track.titles = ["flg_1", "flg_2", this.track?.bestTitle ?? "flg_3"];
    this.onTap(activeBtn, this.offerPass);
    this.onTap(getAllBtn, this.__getHandler);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "PASSES"));
    this.refreshOn([GEvent.FU_LI_GUAN], this.updateView);
    this.updateView();
  }

  private get isRed(): boolean {
    return RedPointUtils.checkFLGRewardEnterRed(this.passType);
  }

  /** Whether only the better rewards are left, and those have to be bought. */
  private get isOffered(): boolean {
    return this.track?.offer !== undefined && App.flg.isForSale(this.passType) && this.isComplete(false);
  }

  /**
   * isOffered passes false, to learn whether the free rewards are done; showClaimButton passes
   * true, to learn whether nothing at all is left.
   */
  private isComplete(both: boolean): boolean {
    return App.flg.checkIsComplate(this.passType, both);
  }

  private updateView(): void {
    const { passType, parts } = this;
    const tiers = App.flg.getIndulTempByType(passType);
    const isActive = App.flg.isActive(passType);
    parts.track.show(
      tiers.map((tier) => this.describe(tier)),
      App.flg.progressHeight(passType, tiers.length),
    );
    // Comes after the track has been given its tiers, because a new step calls showCurrent on it.
    this.showStep(tiers);
    const { valueText = StringUtil.formatNumber_4, valueKey = "flg_97" } = this.track ?? {};
    parts.valueLab.text = Language.getString(valueKey, valueText(App.flg.getCurValue(passType)));
    const { resetAt, nwtet } = App.flg.getDataByType(passType) ?? {};
    // A reset time wins over nwtet, even when it is 0. With no resetAt and nwtet 5000 the label
    // counts to 5000 as "time_left"; with resetAt 0 the end is 0 and the label is hidden.
    const endSecond = resetAt ?? nwtet;
    parts.timeLab.set({ textKey: resetAt ? "flg_reset" : "time_left", endSecond, visible: Boolean(endSecond) });
    const pack = App.flg.getUpLvIndulTempByType(passType);
    parts.activeBtn.visible = App.flg.isForSale(passType);
    if (pack && this.track?.tellsPrice) this.showPrice(pack);
    parts.activeMark.visible = isActive;
    parts.badge.show((isActive ? getFuLiGuanTogIcon : getFuLiGuanTogUnselIcon)(passType), isActive);
    this.showClaimButton();
    this.report();
  }

  /** Each step has goals and a finest reward of its own, and the next may begin as the last one is claimed. */
  private showStep(tiers: readonly GiftPackTemp[]): void {
    const step = App.flg.getCurStep(this.passType);
    // Most updates stay within a step; leaving here spares the player a jump of the track after
    // each of them.
    if (step === this.step) return;
    this.step = step;
    const featured = featuredGoods(tiers);
    this.parts.bigAward.set({ data: featured, visible: featured !== undefined });
    this.parts.track.showCurrent();
  }

  private showPrice(pack: GiftPackTemp): void {
    const { activeBtn } = this.parts;
    const price = priceInGoods(pack);
    if (price) activeBtn.price = price;
    else activeBtn.label = Language.getString("purchase02", priceInYuan(pack));
  }

  private showClaimButton(): void {
    const { getAllBtn, tipLab } = this.parts;
    const { go, offer = "" } = this.track ?? {};
    const { isRed, isOffered } = this;
    // Set before the button, whose visibility reads it: a pass with somewhere to go keeps its
    // button until both tracks are complete.
    tipLab.visible = this.isComplete(true);
    getAllBtn.visible = isRed || isOffered || (go !== undefined && !tipLab.visible);
    // The order offer, claim, go must match __getHandler, or the button would do something other
    // than it says.
    getAllBtn.label = Language.getString(isOffered ? offer : isRed ? "elim5" : (go?.label ?? "elim5"));
    showRedPoint(getAllBtn, isRed);
  }

  private describe(tier: GiftPackTemp): TrackTier {
    const { passType } = this;
    const { free, best } = rewardsOf(tier);
    const isActive = App.flg.isActive(passType);
    const reached = App.flg.getCurValue(passType) >= targetOf(tier);
    // The parameter named track is the id of the free or paid side, while this.track below is the
    // pass's own entry.
    const rewardOf = (track: PassTrackId, goods: typeof free, isOpen: boolean, isClaimed: boolean) => ({
      goods,
      state: claimStateOf(isOpen, isClaimed),
      claim: () =>
        this.claim(() => {
          // Where claimsAll is set, a tap on any one tier asks for everything that the pass has
          // ready.
          if (this.track?.claimsAll) FLGMsgProxy.requestAllReward(passType);
          else FLGMsgProxy.requestReward(tier.tid, track, passType);
        }),
    });
    // With a target of 50 and a value of 50 the tier is reached and its free reward opens; the
    // best one also needs the pass to be active.
    return {
      label: this.track?.nodeLabel(targetOf(tier)) ?? "",
      reached,
      free: rewardOf(PassTrackId.Free, free, reached, App.flg.getSmallStatus(tier, passType)),
      best: rewardOf(PassTrackId.Paid, best, reached && isActive, App.flg.getBigStatus(tier, passType)),
      locked: !isActive,
    };
  }

  private claim(send: () => void): boolean {
    // The seal is tested first, so a tap that only brings up the tip never reaches the guard. The
    // result tells whether a request was sent, not whether the server granted it.
    if (this.isSealed() || !this.guard.accept()) return false;
    send();
    return true;
  }

  /** Says so if what the pass measures has yet to be unsealed. */
  private isSealed(): boolean {
    const { awaits } = this.track ?? {};
    const isSealed = awaits !== undefined && App.openfeatures.getStatus(awaits.functionId);
    // The tip is part of the test, so call this only in answer to a tap and never while drawing.
    if (isSealed) showTip(awaits.tip);
    return isSealed;
  }

  private __getHandler(): void {
    if (this.isOffered) {
      this.offerPass();
    } else if (!this.isRed) {
      if (!this.isSealed()) this.track?.go?.open();
    } else if (this.claim(() => FLGMsgProxy.requestAllReward(this.passType))) {
      // Dispatched only when the guard let the request through, so a refused tap raises no event.
      DispatcherManager.dispatch(GEvent.FLG_ACTIVE_POP, this.passType);
    }
  }

  private offerPass(): void {
    SwitchHelps.openFLGBuyPop(this.passType);
  }

  private report(): void {
    if (this.visible) App.guide.execute(GuideView.WelfareHall, 2, this.parts.getAllBtn, this.isRed);
  }
}

/*
 * Shows a draw over a ring of prizes with a separate box in the middle. `updateView` fills the
 * page from the activity: `p1` of `actData` counts the draws left and `p3` what was paid towards
 * the next. `draw` hands the request to one `PrizeRun`, kept in `run`, and while that is busy
 * neither a redraw nor another draw gets through. The box is claimed apart, through
 * `__boxBtnHandler`.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { isClaimedOut } from "@/activity/model/rules";
import { showTip } from "@/core/common/notices";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { column, group, type PartsOf, row, skin, spacer } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { TipsManager } from "@/widgets/items/TipsManager";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, caption, glassPanel, primaryButton, progressBar, RED_DOT } from "@/widgets/theme";
import { TipsShowView5 } from "@/widgets/tips/TipsShowView";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { PrizeRun } from "../../prizes/PrizeRun";
import { placeOfPrize, showTiers } from "../../prizes/tierCells";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { GRAND_BOX, nextGoal } from "../rules";

/** One at the top, and four down each side, like lanterns on two strings. */
const PLACES = [
  [208, 0],
  [80, 22],
  [336, 22],
  [28, 112],
  [388, 112],
  [0, 212],
  [416, 212],
  [44, 312],
  [372, 312],
] as const;
const BOARD = { width: 500, height: 400 };
const GREETING = { horizontalCenter: 0, top: 268 };
const GREETING_MS = 2500;

const viewSkin = skin("HolidayLotteryView", () => {
  const banner = bannerView({ alignSelf: "center" });
  // One cell for each entry of `PLACES`, in that order; `showTiers` gets the prizes for them as a
  // list.
  const cells = PLACES.map(([x, y]) => new LuckyDrawItem().set({ x, y }));
  const lightEff = loopingEffect({ horizontalCenter: 0, top: 218, key: EffectData.js_guang });
  const boxBtn = awardBox({ horizontalCenter: 0, top: 168, scaleX: 1.6, scaleY: 1.6 });
  const lotteryBtn = primaryButton({ horizontalCenter: 0, top: 290 });
  const descLab = bodyText({ textAlign: "center" });
  const proBar = progressBar({ tone: "gold", labelled: true });
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const tipsLab = caption("holiday_draw_note");
  const root = scenicPage(
    "holiday",
    banner,
    group({ ...BOARD, alignSelf: "center" }, lightEff, ...cells, boxBtn, lotteryBtn),
    glassPanel(column({ gap: 6 }, descLab, proBar, row(tipsLab, spacer(), timeLab))),
  );
  return { root, parts: { banner, cells, boxBtn, lotteryBtn, descLab, proBar, timeLab } };
});

/**
 * A tier without condition info counts as an ordinary prize.
 */
const isBox = (tier: FunnyBagVo) => tier.getConditionInfo()?.p6 === GRAND_BOX;

/** Nine prizes, each won once, by draws that payments earn. Whoever has them all gets the box in their midst. */
export class HolidayLotteryView extends ActivityView<PartsOf<typeof viewSkin>> {
  private run: PrizeRun | undefined;

  constructor() {
    super("HolidayLotteryView", viewSkin);
  }

  /** The god of the lanterns greets whoever comes. */
  protected override initView(): void {
    const bubble = this.addChild(new TipsShowView5().set(GREETING));
    bubble.show(Language.getString("funny89"), (shown) => {
      // The callback goes by `visible`: a bubble in view is set to hide after 2.5 seconds, one out
      // of view is disposed of.
      if (shown.visible) ClockManager.setTimeout(bubble.hide, bubble, GREETING_MS);
      else shown.dispose();
    });
  }

  protected override initEvent(): void {
    const { lotteryBtn, boxBtn } = this.parts;
    this.onTap(lotteryBtn, this.draw);
    // Both events may lead to the same method, because `draw` checks for itself whether a draw can
    // be made and picks the tip if not.
    this.addEnginEvent(lotteryBtn, "refused", this.draw);
    this.onTap(boxBtn, () => this.__boxBtnHandler());
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, cells, boxBtn, lotteryBtn, timeLab } = this.parts;
    // Made at the first update and then kept, since `busy` must outlast the redraws.
    this.run ??= this.startRun(activity);
    // Anything drawn now would change cells, button and box in the middle of a run.
    if (this.run.busy) return;
    const drawsLeft = activity.actData.p1;
    const canDraw = drawsLeft > 0 && activity.isProcessing;
    // No draw left, but a prize still to win: the button stays enabled with another label and
    // leads to the recharge. With `p1` at 0 in a running activity `canEarn` holds; with `p1` at 2
    // `canDraw` does, and the red dot shows. An empty prize list counts as all won.
    const canEarn = drawsLeft < 1 && activity.isProcessing && !this.prizes.every(isClaimedOut);
    const box = activity.bagList.find(isBox);
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    showTiers(cells, this.prizes);
    lotteryBtn.set({
      label: canEarn ? Language.getString("funny3") : Language.getString("funny87", drawsLeft),
      enabled: canDraw || canEarn,
      icon: canDraw ? RED_DOT : undefined,
    });
    boxBtn.visible = box !== undefined;
    if (box) boxBtn.state = claimStateOf(box.status === TierStatus.Claimable, isClaimedOut(box));
    this.updateDesc(activity);
  }

  /**
   * Filtered anew from `funnyData` at each reading, so the claim states are current; empty before
   * there is an activity.
   */
  private get prizes(): FunnyBagVo[] {
    return this.funnyData?.bagList.filter((tier) => !isBox(tier)) ?? [];
  }

  private startRun({ type }: FunnyVo): PrizeRun {
    return new PrizeRun(this, {
      type,
      // Looks the prize up at the time of the call, so the run, though made once, sees the current
      // list.
      cellOf: (prize) => placeOfPrize(this.prizes, prize),
      isMoonlit: true,
    });
  }

  private updateDesc({ p4, actData, isProcessing }: FunnyVo): void {
    const { descLab, proBar } = this.parts;
    // With `p4` as "10|30|60" and 15 paid, the next goal is 30: `needed` is 15, `done` 5 and
    // `length` 20. Past 60 there is no goal.
    const goal = isProcessing ? nextGoal(p4, actData.p3) : undefined;
    const lastWord = this.prizes.every(isClaimedOut) ? "funny82" : "holiday_draws_earned";
    // What was paid for is not lost.
    const farewell = actData.p1 > 0 ? "holiday_draws_mailed" : "public035";
    // Three cases: a goal ahead tells what is still to pay, a running activity without one gives
    // `lastWord`, and an ended one gives `farewell`.
    descLab.richText = goal
      ? Language.getString("funny88", goal.needed)
      : Language.getString(isProcessing ? lastWord : farewell);
    proBar.visible = goal !== undefined;
    if (!goal) return;
    const { done, length } = goal;
    // The bar counts from the last goal reached, not from zero: 5 of 20 in the example above.
    proBar.set({ maximum: length, value: done, labelFunction: () => Language.getString("public022", done, length) });
  }

  private draw(): void {
    const { funnyData } = this;
    const [first] = this.prizes;
    // Without an activity or a prize there is no id to send, and a run under way must finish
    // first.
    if (!funnyData || !first || this.run?.busy) return;
    // The order of the cases matters: an ended activity and a full set of prizes are ruled out
    // before the recharge opens, so nobody is sent to pay for a draw that could win nothing.
    if (!funnyData.isProcessing) {
      showTip("public035");
    } else if (this.prizes.every(isClaimedOut)) {
      showTip("funny82");
    } else if (funnyData.actData.p1 < 1) {
      showTip("funny77");
      SwitchHelps.openRecharge();
    } else {
      // The id is that of the first prize in the list, won or not; which prize comes out is not
      // chosen here. The request goes in as a callback, so the run sends it.
      this.run?.draw(() => FunnyMsgProxy.sendReceiveReward(first.id));
    }
  }

  private __boxBtnHandler(): void {
    // A claimable box is claimed. In any other state a tap shows the tip of its first reward, and
    // a box without rewards does nothing.
    const box = this.funnyData?.bagList.find(isBox);
    if (box?.status === TierStatus.Claimable) FunnyMsgProxy.sendReceiveReward(box.id);
    else if (box?.rewardList[0])
      TipsManager.instance.show(new GoodsInfo(box.rewardList[0].tempId, box.rewardList[0].count));
  }
}

/*
 * Runs the sign-in calendar. The stage boxes are built once from the configured days, and later
 * updates change only their state. Signing in and claiming a stage use the same request, told
 * apart by its number, and DAY_SIGN_UPDATE redraws the summary, button and boxes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { type AwardBoxView, awardBox } from "@/widgets/buttons/AwardBoxView";
import { claimStateOf } from "@/widgets/kit/claimState";
import { ClaimBoxPop } from "../../daily/views/ClaimBoxPop";
import { SIGN_TODAY } from "../protocol";
import { RewardHallMsgProxy } from "../RewardHallMsgProxy";
import { CYCLE_DAYS, LAST_STAGE, StageStatus, stageDays, stagePreviewKey } from "../rules";
import { signCalendarSkin } from "./SignCalendar.skin";

/**
 * The round is read at each call, so a new cycle brings its own prizes.
 */
const stageGoods = (stage: number) => previewGoods(stagePreviewKey(App.fawel.signRound, stage));

/** The days of the sign-in cycle under its staged rewards. Both the welfare screen and `SignPop` show it. */
export class SignCalendar extends BaseUI<PartsOf<typeof signCalendarSkin>> {
  private readonly boxes: AwardBoxView[] = [];

  constructor() {
    super("SignCalendar", signCalendarSkin);
  }

  protected override initView(): void {
    App.goods.playTweenArr = [];
    this.parts.dayList.items = sequence(CYCLE_DAYS, 1);
    for (const [stage, days] of stageDays().entries()) {
      const box = this.parts.stageGroup.addChild(awardBox({ label: Language.getString("sign_days", days) }));
      // Hands over the box and not its state, which updateView keeps changing; showStage reads it
      // at the moment of the tap.
      this.onTap(box, () => this.showStage(stage, days, box));
      // Boxes are kept in stage order, because updateView uses the place in this array as the
      // stage number.
      this.boxes.push(box);
    }
  }

  protected override initEvent(): void {
    this.onTap(this.parts.signInBtn, () => RewardHallMsgProxy.sendDaySign(SIGN_TODAY));
    // The day cells listen to this event themselves, so updateView leaves them alone.
    this.addGevent(GEvent.DAY_SIGN_UPDATE, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { awardItem, totalLab, signInBtn } = this.parts;
    const { allSignCount, todaySign } = App.fawel;
    const [award] = stageGoods(LAST_STAGE);
    totalLab.text = Language.getString("sign3", allSignCount);
    // A round without a configured preview gives no award, and the item is then set to undefined.
    awardItem.data = award && GoodsInfo.of(award);
    signInBtn.set({ enabled: !todaySign, label: Language.getString(todaySign ? "sign_done" : "sign_now") });
    for (const [stage, box] of this.boxes.entries()) {
      const status = App.rewardHall.getStepStatus(stage);
      // An unreached stage makes both flags false, so neither claimable nor claimed is reported.
      box.state = claimStateOf(status === StageStatus.Claimable, status === StageStatus.Claimed);
    }
  }

  private showStage(stage: number, days: number, { state }: AwardBoxView): void {
    App.ui.popup(null, ClaimBoxPop, null, {
      note: Language.getString("sign_stage_note", days, App.fawel.signCount),
      rewards: stageGoods(stage),
      state,
      // Number 0 would sign today, so stage 0 is claimed as 1.
      claim: () => RewardHallMsgProxy.sendDaySign(stage + 1),
    });
  }
}

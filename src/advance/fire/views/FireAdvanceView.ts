/*
 * Shows the fire's progress in one of three phases: gathering exp, buying a due step, or at the
 * top. FireCostView sits beside the hidden cost group of the base page and announces a predicted
 * grade, which is drawn at once. When the real values arrive, celebrate compares them with those
 * kept in `shown` to choose the effects.
 */
import { trackAttrs } from "@/advance/shared/rules/cardAttrs";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { FireType } from "../protocol";
import { FireCostView } from "./FireCostView";

/** The fire's grade page, on which fuel and bought steps take the place of the usual feeding. */
export class FireAdvanceView extends BaseAdvancedView {
  private readonly costView = new FireCostView();
  /**
   * The prediction handler leaves this alone; otherwise the real update would find no difference
   * left to celebrate.
   */
  private shown = { exp: App.fire.getGradeExp(), step: App.fire.getStep() };

  constructor() {
    super(App.fire, "FireAdvanceView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Fire, 2, this.costView.upgradeBtn);
  }

  protected override initView(): void {
    super.initView();
    this.parts.costGroup.parent?.addChild(this.costView);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.FIRE_FAKER_GRADE, this.__fakerGradeHandler);
  }

  protected override shownPower(): number {
    return App.fire.getGradeCap() + App.tool.getTotalCapByMasType(FireType.card);
  }

  /**
   * Stores the new values before comparing, so the next update starts from them. A gain in exp
   * plays its own effect, and a new step takes precedence over a new grade: going from step 2 to 3
   * opens the advance popup without the level effect.
   */
  protected override celebrate(row: UpgradeTemp, gradeBefore: number): void {
    const { fire } = App;
    const before = this.shown;
    this.shown = { exp: fire.getGradeExp(), step: fire.getStep() };
    const steps = { before: before.step, after: this.shown.step };
    if (this.shown.exp !== before.exp) SuccessTips.playEffect(SuccessTips.tunshi);
    if (steps.after > steps.before) this.showAdvancePop(row, gradeBefore, steps);
    else if (this.curGrade > gradeBefore) this.showLevelEffect();
  }

  protected override showProgress(row: UpgradeTemp): void {
    super.showProgress(row);
    const { parts } = this;
    const { fire } = App;
    const { phase } = fire.track;
    this.updateStepNum(fire.getStep());
    // A multiple of GRADES_PER_STEP leaves remainder 0, so outside the exp phase the full count is
    // set instead.
    parts.starView.value = phase === "exp" ? fire.getGrade() % GRADES_PER_STEP : GRADES_PER_STEP;
    parts.costGroup.visible = false;
    parts.maxGradeImg.visible = phase === "top";
    this.costView.visible = phase !== "top";
    if (phase !== "step") return;
    this.fillBar("fire_5");
    parts.attrs.compare(trackAttrs(fire, row), undefined);
  }

  private __fakerGradeHandler(grade: number, exp: number): void {
    const row = this.curUgTemplate;
    if (row && grade < row.maxgrade) {
      this.showExp(row, grade, exp);
      return;
    }
    this.fillBar("public014");
    this.parts.maxGradeImg.visible = true;
    this.costView.visible = false;
  }
}

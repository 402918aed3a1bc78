import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { shownSkill } from "@/advance/shared/views/popups/AdvanceSkillPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { FaceMaskCostView } from "./FaceMaskCostView";

const FULL = 100;
const PER_STAR = 10;

/** The masks' grade page: they devour what is held, and break through to the next grade. */
export class FaceMaskAdvanceView extends BaseAdvancedView {
  private readonly costView = new FaceMaskCostView();

  constructor() {
    super(App.facemask, "FaceMaskAdvanceView");
  }

  protected override initView(): void {
    super.initView();
    this.parts.costGroup.parent?.addChild(this.costView);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.FACEMASK_UPGRADE_RESULT, this.showLevelEffect);
  }

  /** Every grade is a step. */
  protected override celebrate(row: UpgradeTemp, gradeBefore: number): void {
    const steps = { before: gradeBefore, after: this.curGrade };
    if (steps.after > steps.before) this.showAdvancePop(row, gradeBefore, steps);
  }

  protected override showProgress(row: UpgradeTemp): void {
    super.showProgress(row);
    const { parts } = this;
    const { progress } = App.facemask.track;
    this.updateStepNum(this.getCurGrade());
    parts.starView.value = Math.floor(progress / PER_STAR);
    parts.proBar.set({ labelFunction: () => `${progress}%`, maximum: FULL, value: progress });
    parts.barGlint.key = progress > 0 && progress < FULL ? BAR_GLINT : undefined;
    parts.costGroup.visible = false;
  }

  protected override showSkillInfo(): void {
    const skill = shownSkill(App.facemask);
    const { godSkillBtn } = this.parts;
    godSkillBtn.visible = skill !== undefined;
    if (!skill) return;
    const label = Language.getString("public105", App.facemask.getSkillGrade());
    godSkillBtn.show(IconManager.getSkillIconByIcon(skill.icon ?? 0), label, true);
  }
}

import { isSecretKind } from "@/advance/shared/rules/cardKinds";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { shownSkill } from "@/advance/shared/views/popups/AdvanceSkillPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GuideView } from "@/core/guide/GuideView";
import { caption, nextButton, previousButton } from "@/widgets/theme";

/** The wardrobe's grade page. Arrows leaf through a costume for each step, as far as the one that comes next. */
export class FashionAdvancedView extends BaseAdvancedView {
  private readonly leftBtn = previousButton({ left: 0, verticalCenter: 0, name: "leftBtn" });
  private readonly rightBtn = nextButton({ right: 0, verticalCenter: 0, name: "rightBtn" });
  private readonly skillDesc = caption({ width: 84, textAlign: "center" });
  /** The step on show. */
  private curStep = this.realStep;

  constructor() {
    super(App.fashion, "FashionAdvancedView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Fashion, 2, this.parts.onekeyBtn);
  }

  protected override initView(): void {
    super.initView();
    this.parts.figure.addChild(this.leftBtn);
    this.parts.figure.addChild(this.rightBtn);
    this.parts.talentGroup.addChild(this.skillDesc);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.leftBtn, () => this.showWeapon(this.curStep - 1));
    this.onTap(this.rightBtn, () => this.showWeapon(this.curStep + 1));
  }

  /** On the present step this is the worn costume. */
  protected override pictured(): UpgradeTemp | undefined {
    return this.curStep === this.realStep ? super.pictured() : this.preview(this.curStep);
  }

  protected override showSkillInfo(): void {
    super.showSkillInfo();
    this.skillDesc.richText = shownSkill(this.cards)?.desc ?? "";
  }

  protected override __infoUpdateHandler(): void {
    this.curStep = this.realStep;
    super.__infoUpdateHandler();
  }

  protected override updateStepNum(step: number): void {
    super.updateStepNum(this.curStep === this.realStep ? step : this.curStep);
    this.leftBtn.visible = this.curStep > 1;
    this.rightBtn.visible = this.curStep < Math.min(this.steps, this.realStep + 1);
  }

  /** A track that has not been begun is on its way to the first step. */
  private get realStep(): number {
    return Math.max(1, App.fashion.getStep());
  }

  private get steps(): number {
    return (this.curUgTemplate?.maxgrade ?? 0) / GRADES_PER_STEP;
  }

  private showWeapon(step: number): void {
    this.curStep = step;
    this.updateView();
  }

  /** The later the step, the rarer the costume. */
  private preview(step: number): UpgradeTemp | undefined {
    const costumes = App.fashion.getAllTemp().filter(({ p4 }) => !isSecretKind(Number(p4)));
    return costumes[Math.floor(((step - 1) * costumes.length) / this.steps)];
  }
}

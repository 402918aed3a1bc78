/*
 * Adapts the shared grade page to the ring. The base class draws the steps, while the overrides
 * here hide the wear button and feed the skill button from the star of SKILL_LOOK. A tap on that
 * button opens RingSkillTips for the same card manager.
 */
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { SKILL_LOOK } from "../protocol";
import { ringSkill } from "../ringSkill";
import { RingSkillTips } from "./RingSkillTips";

/** The ring itself. Its skill comes from a look, and not from the ring's steps. */
export class NewCpRingView extends BaseAdvancedView {
  constructor() {
    super(App.cpRing, "NewCpRingView");
  }

  /** Its looks have a page of their own. */
  protected override initView(): void {
    super.initView();
    this.parts.wearBtn.visible = false;
  }

  /**
   * At star 0 `ringSkill()` falls back to level 1, so the button still shows that level's icon,
   * but labelled inactive.
   */
  protected override showSkillInfo(): void {
    const { godSkillBtn } = this.parts;
    const skill = ringSkill();
    const star = this.cards.getStarGrade(SKILL_LOOK);
    godSkillBtn.visible = skill !== undefined;
    const label = star > 0 ? Language.getString("public105", star) : Language.getString("advance_inactive");
    godSkillBtn.show(IconManager.getSkillIconByIcon(skill?.icon ?? 0), label, star > 0);
  }

  protected override __skillBtnHandler(): void {
    popOver(RingSkillTips, this.cards);
  }
}

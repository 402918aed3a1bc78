import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { mainSkillTemp } from "../mainSkillTemp";
import { PhdXianSkillTips } from "./PhdXianSkillTips";

/** The grade page, where the transformation stands in place of a skill of the track's own. */
export class PhantomAdvanceView extends BaseAdvancedView {
  constructor() {
    super(App.phd, "PhantomAdvanceView");
  }

  protected override showSkillInfo(): void {
    const { godSkillBtn } = this.parts;
    const skill = mainSkillTemp();
    const grade = App.phd.god.getMainSkillGrade();
    godSkillBtn.visible = skill !== undefined;
    const label = grade > 0 ? Language.getString("public105", grade) : Language.getString("phantom_sealed");
    if (skill) godSkillBtn.show(IconManager.getSkillIconByIcon(skill.icon ?? 0), label, grade > 0);
  }

  protected override __skillBtnHandler(): void {
    popOver(PhdXianSkillTips);
  }
}

import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { mainSkillTemp } from "../mainSkillTemp";
import { PhdXianSkillTips } from "./PhdXianSkillTips";

/** The grade page, where the transformation stands in place of a skill of the track's own. */
export class PhantomAdvanceView extends BaseAdvancedView {
  constructor() {
    super(App.phd, "PhantomAdvanceView");
  }

  /** The first grade is no more than any other: the transformation comes from the demons. */
  protected override celebrate(row: UpgradeTemp, gradeBefore: number): void {
    if (gradeBefore === 0 && this.curGrade > 0) this.showLevelEffect();
    else super.celebrate(row, gradeBefore);
  }

  /** The skill has a button of its own, so this tells what else the card brings. */
  protected override __showSpecialAttr(card: UpgradeTemp | undefined): void {
    super.__showSpecialAttr(card && { ...card, skillid: undefined });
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
    popOver(PhdXianSkillTips, App.phd);
  }
}

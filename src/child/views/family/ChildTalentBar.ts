/*
 * Shows a button for the children's shared skill beside a row of talents. The talent items are
 * built once in initView, while the skill button is redrawn by updateView at the start and after
 * each talent or birth event. A tap on the button opens ChildSkillPop with the child manager.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { TalentItem } from "@/advance/shared/views/grade/TalentItem";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { glassPanel, spacing } from "@/widgets/theme";
import { ChildSkillPop } from "./ChildSkillPop";

const talentBarSkin = skin("ChildTalentBar", () => {
  const godSkillBtn = slotButton();
  const talentGroup = row({ gap: spacing.sm });
  return {
    root: glassPanel({ padding: [6, 14] }, row({ justify: "evenly" }, godSkillBtn, talentGroup)),
    parts: { godSkillBtn, talentGroup },
  };
});

/** The skill with which the children join the fight, and the talents that all of them share. */
export class ChildTalentBar extends BaseUI<PartsOf<typeof talentBarSkin>> {
  constructor() {
    super("ChildTalentBar", talentBarSkin);
  }

  protected override initView(): void {
    const { child } = App;
    // There is one item for each talent row, whatever has been reached so far. Later refreshes do
    // not add items, so the row cannot fill up with duplicates.
    for (const talent of rowsOf(child.system.types.talent)) {
      this.parts.talentGroup.addChild(new TalentItem(child, talent));
    }
  }

  protected override initEvent(): void {
    this.onTap(this.parts.godSkillBtn, () => popOver(ChildSkillPop, App.child));
    this.refreshOn([GEvent.CHILD_TALENT, GEvent.CHILD_BIRTH], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { child } = App;
    const skill = TemplateManager.getSkillTempById(child.childSkillId);
    // Without a skill row the button is left as it was last drawn.
    if (skill) {
      const icon = IconManager.getSkillIconByIcon(skill.icon ?? 0);
      // The last argument depends on the children at work and not on those owned: with four
      // children and none at work it is false.
      this.parts.godSkillBtn.show(icon, skill.name ?? "", child.workCount() > 0);
    }
  }
}

export const childTalentBar = builder(ChildTalentBar);

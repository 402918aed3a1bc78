/*
 * Puts together the content of a skill tip for the manager that the pop-up is opened with.
 * describe() looks up the children's skill, writes the damage numbers into its description and
 * adds the texts of the bonds, the fight details and the passives. The manager's own events are
 * handed to the base class through eventsOf().
 */
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { passiveLines } from "@/advance/shared/views/passiveLines";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import type { ChildManager } from "../../model/ChildManager";
import { ChildType } from "../../model/protocol";

/** What the lit bonds add to the fight. */
function fetterLines(children: ChildManager): string[] {
  return rowsOf(ChildType.Fetter).flatMap(({ sonType }) => {
    // The row is looked up by the bond's present grade, so a higher grade can bring another skill
    // text.
    const lit = rowOf(ChildType.Fetter, sonType, children.getFetterGrade(sonType));
    // An empty array vanishes in flatMap, so a bond without a skill leaves no blank line.
    return TemplateManager.getSkillTempById(lit?.skillid ?? 0)?.desc ?? [];
  });
}

/** The skill with which the children at work join the fight. */
export class ChildSkillPop extends BaseSkillTipPopUI<[children: ChildManager]> {
  constructor() {
    super("ChildSkillPop");
  }

  protected override eventsOf(children: ChildManager) {
    return children.events;
  }

  protected override describe(children: ChildManager): SkillTip {
    const skill = TemplateManager.getSkillTempById(children.childSkillId);
    // The defaults let the tip open without a skill row: no name or text, zero damage and one
    // attack.
    const { icon = 0, name = "", desc = "", damagep1 = 0, damagep2 = 0, atkcount = 1, cd = 0 } = skill ?? {};
    // damagep1 is turned from per mille into whole percent and cut, not rounded: 1255 becomes 125.
    // damagep2 goes in unchanged.
    const effect = StringUtil.getString(desc, Math.trunc(damagep1 / PER_MILLE_IN_PERCENT), damagep2);
    const fetters = fetterLines(children).join("\n");
    // When no bond has a text, the joined string is empty and its block is left undefined, so that
    // no heading stands above nothing.
    return {
      titleKey: "child_skill",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      note: Language.getString("child_at_work", children.workCount()),
      blocks: [["shikigami14", effect], fetters ? ["fetter5", fetters] : undefined],
      details: [
        { desc: Language.getString("skilldesc1"), value: Language.getString("skilldesc101", atkcount) },
        { desc: Language.getString("skilldesc2"), value: Language.getString("skilldesc102", cd) },
        { desc: Language.getString("skillchild1"), value: Language.getString("skilldesc5") },
      ],
      passives: passiveLines(children),
    };
  }
}

/*
 * Fills the shared skill popup for one monkey. The opener passes the monkey's row, and describe
 * reads its star and whether it is active from App.dd, then builds the tip from the skill of that
 * star. The popup gets DEMON_DISPLAY_SIXTH as its event, as stars change with it.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { miniSkill } from "../rules";
import { damageText, skillText } from "../skillText";

/** The skill that a monkey brings into fights, which rises with its stars. */
export class DemonDispalyMonkeyActSkillTips extends BaseSkillTipPopUI<[monkey: UpgradeTemp]> {
  constructor() {
    super("DemonDispalyMonkeyActSkillTips");
  }

  protected override eventsOf() {
    return [GEvent.DEMON_DISPLAY_SIXTH];
  }

  protected override describe(monkey: UpgradeTemp): SkillTip {
    const star = App.dd.getMonkeystarGrade(monkey.sonType);
    const isActive = App.dd.getMonkeyActiveStatue(monkey.sonType);
    // A monkey without a star shows its first star's skill, matching the Math.max in the note.
    const skill = miniSkill(monkey, star);
    // If the table has no such skill, the name and text are empty, the icon is asked for with 0
    // and there are no details.
    return {
      titleKey: "dd_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      kind: SkillKind.Active,
      note: isActive
        ? Language.getString("dd_skill_star", Math.max(1, star))
        : Language.getString("monkey_desc_1", monkey.name ?? ""),
      learnt: isActive,
      blocks: [["quartet2", skill ? skillText(skill) : ""]],
      details: skill && [
        { desc: Language.getString("attr11"), value: damageText(skill) },
        { desc: Language.getString("skilldesc2"), value: Language.getString("public168", skill.cd ?? 0) },
        { desc: Language.getString("skilldesc18"), value: Language.getString("skilldesc101", skill.atkcount ?? 1) },
      ],
    };
  }
}

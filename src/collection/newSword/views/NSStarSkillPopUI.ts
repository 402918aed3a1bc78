/*
 * Builds the popup content for a sword's skill: name, icon, text and three figures. The skill row
 * supplies the figures, while the sword's star decides whether the skill counts as learnt, which
 * note is shown and whether the text is dimmed.
 */
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { SWORD_EVENTS } from "../NewSwordManager";
import { skillOfSword } from "../NewSwordState";
import { SwordType } from "../protocol";
import { bladeAttack, swordSkillText } from "../swordSkill";

/** A sword's skill, with its figures. */
export class NSStarSkillPopUI extends BaseSkillTipPopUI<[sword: number]> {
  constructor() {
    super("NSStarSkillPopUI");
  }

  protected override eventsOf() {
    return SWORD_EVENTS;
  }

  protected override describe(sword: number): SkillTip {
    // The defaults keep the popup drawable for a sword without a skill row. The damage is divided
    // before it is shown, so damagep1 is stored in a finer unit than the player reads.
    const { name = "", icon = 0, damagep1 = 0, cd = 0 } = skillOfSword(sword) ?? {};
    // One star is enough to own the sword; higher stars make no difference to this flag.
    const isOwned = App.ns.getStarGrade(sword) > 0;
    return {
      titleKey: "ns_sword_skill",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      note: Language.getString(isOwned ? "ns_skill_of" : "ns_19", rowOf(SwordType.Star, sword)?.name ?? ""),
      learnt: isOwned,
      blocks: [["quartet2", dimmedUnless(isOwned, swordSkillText(sword))]],
      details: [
        { desc: Language.getString("attr11"), value: Language.getString("task61", damagep1 / PER_MILLE_IN_PERCENT) },
        { desc: Language.getString("skilldesc2"), value: Language.getString("public168", cd) },
        { desc: Language.getString("ns_10"), value: bladeAttack() },
      ],
    };
  }
}

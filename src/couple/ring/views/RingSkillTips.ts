/*
 * Describes the couple's skill for the shared skill popup: its current effect, its cooldown and a
 * row for each level. The star of SKILL_LOOK is the skill's level, so the popup reads it from the
 * ring it was opened with, and hands the base class that ring's events.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import type { SkillLevel } from "@/advance/shared/views/parts/growthRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { SKILL_LOOK } from "../protocol";
import { ringSkill } from "../ringSkill";

/** The couple's skill, which gains a level with each star of the ring's first look. */
export class RingSkillTips extends BaseSkillTipPopUI<[ring: CardManager]> {
  constructor() {
    super("RingSkillTips");
  }

  protected override eventsOf(ring: CardManager) {
    return ring.events;
  }

  protected override describe(ring: CardManager): SkillTip {
    const look = ring.cardRow(SKILL_LOOK);
    const currGrade = ring.getStarGrade(SKILL_LOOK);
    // At star 0 this is the skill of level 1. If no skill is found, the defaults leave blank texts
    // and zeros.
    const { name = "", icon = 0, desc = "", cd = 0 } = ringSkill() ?? {};
    // One row per star up to the look's `maxgrade`: a look with 5 gives levels 1 to 5. Without the
    // look's row the list is empty.
    const levels = sequence(look?.maxgrade ?? 0).map(
      (index): SkillLevel => ({ grade: index + 1, currGrade, desc: ringSkill(index + 1)?.desc ?? "" }),
    );
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      note: Language.getString("cp_ring_skill", look?.name ?? ""),
      blocks: [["advance_effect", desc]],
      details: [{ desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) }],
      levels,
    };
  }
}

import type { SkillDetail } from "@/advance/shared/views/parts/growthRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { SLOT_EVENTS } from "../redPoints";
import { skillOfSlot } from "../skillOfSlot";

const detailsOf = ({ cd }: SkillTemp): SkillDetail[] =>
  cd ? [{ desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) }] : [];

/** The skill that a slot lends to whichever companion it fields. */
export class ShikigamiSkillPop extends BaseSkillTipPopUI<[slot: number]> {
  constructor() {
    super("ShikigamiSkillPop");
  }

  protected override eventsOf() {
    return SLOT_EVENTS;
  }

  protected override describe(slot: number): SkillTip {
    const skill = skillOfSlot(slot);
    const isActive = App.shikigami.getGradeByType(slot) > 0;
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: isActive
        ? Language.getString("advance_step", App.shikigami.getShikigmiStep(slot) + 1)
        : Language.getString("advance_inactive"),
      blocks: [
        ["advance_effect", skill?.desc ?? ""],
        ["advance_next_effect", Language.getString("shikigami_skill_grows")],
      ],
      details: skill && detailsOf(skill),
    };
  }
}

/*
 * Fills the skill pop-up of a slot. The base class provides the pop-up; describe gathers skill,
 * level and step for the slot it is given and returns them as one SkillTip, while eventsOf
 * supplies the events of the slots. The small helpers above the class turn the skill, the next
 * effect and the talents into text.
 */
import type { SkillDetail } from "@/advance/shared/views/parts/growthRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { skillTextAt } from "@/battle/formulas/computeSkill";
import { App } from "@/core/App";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { isSummonType } from "../../model/rules";
import { skillOfTalent } from "../../talents/talentSkill";
import { SLOT_EVENTS } from "../redPoints";
import { growingSkillOf, skillOfSlot } from "../skillOfSlot";

/**
 * With cd at 0 or missing the list is empty, so no row with a zero appears.
 */
const detailsOf = ({ cd }: SkillTemp): SkillDetail[] =>
  cd ? [{ desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) }] : [];

const nextEffectOf = (slot: number): string =>
  isSummonType(slot)
    ? Language.getString("shikigami_magic_grows", growingSkillOf(slot)?.name ?? "")
    : Language.getString("shikigami_skill_grows");

/** A talent of the companion in the slot, in grey until it is learnt. */
function talentLine(talent: UpgradeTemp): string {
  // A talent for which no skill is found still gives a line, with an empty name and text.
  const { name = "", desc = "" } = skillOfTalent(talent) ?? {};
  const line = Language.getString("advance_talent_line", name, desc);
  return App.shikigami.getTalentStep(talent.sonType) > 0 ? line : Language.getString("advance_dimmed", line);
}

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
    // A slot without a cost for a further step is at its last one, and the block on the next
    // effect is then left out.
    const atTop = !App.shikigami.stepCost(slot);
    // Steps count from 0, but the label and the skill text count from 1: step 0 reads as 1, step 3
    // as 4.
    const grade = App.shikigami.getShikigmiStep(slot) + 1;
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: isActive ? Language.getString("advance_step", grade) : Language.getString("advance_inactive"),
      atTop,
      blocks: [
        ["advance_effect", skillTextAt(skill, grade)],
        atTop ? undefined : ["advance_next_effect", nextEffectOf(slot)],
      ],
      details: skill && detailsOf(skill),
      passives: App.shikigami.getShikigamiTalent(slot).map(talentLine),
    };
  }
}

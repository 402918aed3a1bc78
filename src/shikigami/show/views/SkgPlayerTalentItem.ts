/*
 * Pairs a talent's button with the popup that it opens. The button shows the picture and name of
 * the talent's skill, and a tap passes the same row on to the popup, which looks the skill up
 * again and adds the talent's attributes to its description.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { skillOfTalent, skillPicture } from "../../talents/talentSkill";

/** A talent of another player's companion. */
export class SkgPlayerTalentShow extends BaseSkillTipPopUI<[talent: UpgradeTemp]> {
  constructor() {
    super("SkgPlayerTalentShow");
  }

  protected override eventsOf() {
    return [];
  }

  /**
   * A talent without a skill still gets a tip: the name is empty, and the effect is a line break
   * followed by the attributes, for which `levelAttrs` is given 1.
   */
  protected override describe(talent: UpgradeTemp): SkillTip {
    const skill = skillOfTalent(talent);
    return {
      titleKey: "advance_talent",
      icon: skillPicture(skill),
      name: skill?.name ?? "",
      note: "",
      blocks: [["advance_effect", `${skill?.desc ?? ""}\n${attrText(levelAttrs(talent, 1))}`]],
    };
  }
}

/** It is always lit, whatever the viewer's own companion has learnt. */
export class SkgPlayerTalentItem extends SlotButton {
  constructor(talent: UpgradeTemp) {
    super();
    this.name = "SkgPlayerTalentItem";
    const skill = skillOfTalent(talent);
    this.show(skillPicture(skill), skill?.name ?? "", true);
    this.on("tap", () => App.ui.popup(null, SkgPlayerTalentShow, null, talent));
  }
}

/*
 * Fills the shared skill popup for one skill of a child. The words and attributes come from the
 * skill's row, the learnt state from the child's star grade, and CHILD_UPSTAR is named as the
 * event that can change it.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { getChildSkillIcon } from "../../childIcons";
import { ChildType } from "../../model/protocol";
import type { ChildSkill } from "../../model/rules";

/** What a child's skill does, and the star that unlocks it. */
export class ChildSkillTips extends BaseSkillTipPopUI<[child: UpgradeTemp, skill: ChildSkill]> {
  constructor() {
    super("ChildSkillTips");
  }

  protected override eventsOf() {
    return [GEvent.CHILD_UPSTAR];
  }

  /**
   * The attributes are taken at level 1, as in the sum that childSystems makes, so the text agrees
   * with what the skill adds.
   */
  protected override describe(child: UpgradeTemp, { sonType, star }: ChildSkill): SkillTip {
    const skill = rowOf(ChildType.Skill, sonType);
    const { icon = 0, name = "", desc = "" } = skill ?? {};
    const own = App.child.getStarGrade(child.sonType);
    const learnt = own >= star;
    const text = `${desc}\n${attrText(levelAttrs(skill, 1))}`;
    // For a skill of star 5 and a child at star 3, the note gets the child's name, then 5, 3 and
    // 5. Once learnt, the note is empty and the text keeps its own colours.
    return {
      titleKey: "advance_skill",
      icon: getChildSkillIcon(icon),
      name,
      note: learnt ? "" : Language.getString("child5", child.name ?? "", star, own, star),
      learnt,
      blocks: [["shikigami14", learnt ? text : StringUtil.changeAllColorStr(text)]],
    };
  }
}

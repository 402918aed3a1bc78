import { SkillToolItem } from "@/battle/skills/bar/SkillToolItem";
import { App } from "@/core/App";

/** The button of one summon skill. */
export class CallSkgmSkillItem extends SkillToolItem {
  /** Hands the skill to the player for the next blow, unless it is cooling down. */
  cast(): void {
    const skill = this.data;
    this.update();
    if (!skill || !this.selected()) return;
    skill.calling = true;
    App.skillai.addSkillVo(skill);
  }
}

import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { ShikigamiVo } from "../map/ShikigamiVo";
import { CompanionSkillAI, skillTempOf } from "./CompanionSkillAI";

/** The skill AI of one companion that is not the player's. It has the skills that its record lists. */
export class RobotSkgmSkillAI extends CompanionSkillAI {
  private readonly skills: readonly SkillAttackVO[];

  constructor({ skill: listed = {}, stage }: ShikigamiVo) {
    super();
    this.skills = Object.keys(listed).flatMap((id) => {
      const temp = skillTempOf(id);
      if (!temp) return [];
      const skill = new SkillAttackVO();
      SkillUtils.computeSkgmSkill(skill, temp, stage);
      SkillUtils.startCooldown(skill);
      return skill;
    });
  }

  getQueueSkillByIndex(): SkillAttackVO | undefined {
    return this.skills[0];
  }

  protected skillsOf(): readonly SkillAttackVO[] {
    return this.skills;
  }
}

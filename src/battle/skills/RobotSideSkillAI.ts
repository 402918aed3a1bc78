import { TemplateManager } from "@/core/config/TemplateManager";
import { computeSkill } from "../formulas/computeSkill";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { PlayerSKillAI } from "./PlayerSKillAI";
import { SkillUtils } from "./SkillUtils";

/** A robot's special and new-blade skills, which its follow controller casts as the player's does. */
export class RobotSideSkillAI extends PlayerSKillAI {
  /** @param grades By skill id. */
  constructor(grades: Readonly<Record<number, number>>) {
    super();
    for (const [id, grade] of Object.entries(grades)) {
      const temp = TemplateManager.getSkillTempById(Number(id));
      if (!temp) continue;
      const skill = SkillUtils.prepare(temp, new SkillAttackVO(), grade);
      computeSkill(skill);
      if (skill.is_special) this.saveSpecialSkillVo(skill);
      else if (skill.st === SkillType.NewBlade) this.newbladeSkill.set(skill.id, skill);
    }
  }
}

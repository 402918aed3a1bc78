import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { computeSkill } from "../formulas/computeSkill";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { PlayerSKillAI } from "./PlayerSKillAI";
import { SkillUtils } from "./SkillUtils";

/** A robot's special and new-blade skills, which its follow controller casts as the player's does, and with his looks. */
export class RobotSideSkillAI extends PlayerSKillAI {
  /** @param grades By skill id. */
  constructor(grades: Readonly<Record<number, number>>) {
    super();
    for (const [id, grade] of Object.entries(grades)) {
      const temp = TemplateManager.getSkillTempById(Number(id));
      if (!temp) continue;
      const skill = SkillUtils.prepare(temp, new SkillAttackVO(), grade);
      computeSkill(skill);
      // The look of a fire is that of its card, which the row does not name.
      const { eff, cast } = App.skillai.specialSkill.get(skill.id) ?? {};
      Object.assign(skill, { eff, cast });
      if (skill.is_special) this.saveSpecialSkillVo(skill);
      else if (skill.st === SkillType.NewBlade) this.newbladeSkill.set(skill.id, skill);
    }
  }
}

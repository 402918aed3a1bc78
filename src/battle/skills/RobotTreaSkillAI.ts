/*
 * Picks the treasure skills out of a robot's skill record and readies them for the inherited
 * selection, which needs both the skills and the companions that cast them. Skills accumulate over
 * updates until they are disposed of.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import type { BattleAvo } from "../records/BattleAvo";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { BaseTreaSkillAI, type Companions } from "./BaseTreaSkillAI";
import { SkillUtils } from "./SkillUtils";

/** The treasure skills among those that a robot's record lists. */
export class RobotTreaSkillAI extends BaseTreaSkillAI {
  protected companions: Companions | undefined;

  updateData(robot: BattleAvo, companions: Companions): void {
    this.companions = companions;
    this.updateSkills(robot.skill);
  }

  /** Adds the treasure skills among these ids that it does not hold yet. */
  updateSkills(grades: BattleAvo["skill"] = {}): void {
    for (const id of Object.keys(grades)) {
      const temp = TemplateManager.getSkillTempById(Number(id));
      // Levels of a family share this key, so the first one listed stays and its cooldown runs on.
      if (temp?.mtype !== SkillType.ShikigamiTreasure || this._skillDict.has(SkillUtils.getSonTypeByTemp(temp)))
        continue;
      const skill = new SkillAttackVO();
      // Step 0 gives grade 1, whatever grade the record lists.
      SkillUtils.computeSkgmSkill(skill, temp, 0);
      SkillUtils.startCooldown(skill);
      skill.eff = temp.modul;
      this._skillDict.set(skill.id, skill);
    }
  }

  dispose(): void {
    this._skillDict.clear();
    this.companions = undefined;
  }
}

import type { SkillTemp } from "@/core/config/rows";
import { computeSkill } from "../formulas/computeSkill";
import { PlayerSKillAI } from "../skills/PlayerSKillAI";
import { SkillUtils } from "../skills/SkillUtils";

/** The player's skill AI on the test bench. It has no sources: its skills are those that the tester picks. */
export class BattleDebugSkillAI extends PlayerSKillAI {
  /** Takes the skill as its row now reads, in place of any other level of it. */
  takeTemp(temp: SkillTemp): void {
    const skill = this.recordOf(SkillUtils.getSonTypeByTemp(temp));
    this.removeSkillToQueue(skill);
    computeSkill(SkillUtils.prepare(temp, skill, 1));
    this.saveTakeSkillVo(skill);
  }

  resetSkills(): void {
    for (const skill of this.takeSkill.values()) this.removeSkillToQueue(skill);
    this.takeSkill.clear();
  }
}

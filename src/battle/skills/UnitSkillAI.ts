import { TemplateManager } from "@/core/config/TemplateManager";
import { computeSkill } from "../formulas/computeSkill";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { BaseSkillAI } from "./BaseSkillAI";
import { longestReady } from "./PlayerSkillQueue";
import { SkillUtils } from "./SkillUtils";

/** The skill AI of a robot or a monster, whose skills never change: each is cast as soon as it is ready. */
export class UnitSkillAI extends BaseSkillAI {
  /** @param grades By skill id. */
  constructor(grades: Readonly<Record<number, number>>) {
    super();
    for (const [id, grade] of Object.entries(grades)) {
      const temp = TemplateManager.getSkillTempById(Number(id));
      if (!temp) continue;
      const skill = SkillUtils.prepare(temp, this.recordOf(SkillUtils.getSonTypeByTemp(temp)), grade);
      if (isCastByFollowController(skill)) continue;
      computeSkill(skill);
      this.saveTakeSkillVo(skill, false);
    }
  }

  protected chooseSkill(): SkillAttackVO | undefined {
    return longestReady(this.takeSkill.values());
  }
}

function isCastByFollowController({ is_special, st }: SkillAttackVO): boolean {
  return is_special || st === SkillType.NewBlade || st === SkillType.ShikigamiTreasure;
}

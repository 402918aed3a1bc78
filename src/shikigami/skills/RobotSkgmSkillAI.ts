import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { PlayerSkillQueue } from "@/battle/skills/PlayerSkillQueue";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { ShikigamiVo } from "../map/ShikigamiVo";
import { isSummonType } from "../model/rules";
import { CompanionSkillAI, skillTempOf } from "./CompanionSkillAI";

/** The skill AI of one companion that is not the player's. It has the skills that its record lists. */
export class RobotSkgmSkillAI extends CompanionSkillAI {
  private readonly skills: readonly SkillAttackVO[];
  private readonly skillQueue: PlayerSkillQueue;

  constructor({ id: slot, skill: listed = {}, queue, stage }: ShikigamiVo) {
    super();
    // A summoned kind is mostly away, and would keep the others waiting for its turn.
    this.skillQueue = queue && !isSummonType(slot) ? queue : new PlayerSkillQueue();
    this.skills = Object.keys(listed).flatMap((id) => {
      const temp = skillTempOf(id);
      if (!temp) return [];
      const skill = new SkillAttackVO();
      SkillUtils.computeSkgmSkill(skill, temp, stage);
      SkillUtils.startCooldown(skill);
      this.skillQueue.add(skill);
      return skill;
    });
  }

  getQueueSkillByIndex(): SkillAttackVO | undefined {
    return this.skills[0];
  }

  dispose(): void {
    for (const skill of this.skills) this.skillQueue.remove(skill);
  }

  protected skillsOf(): readonly SkillAttackVO[] {
    const due = this.skillQueue.getSkillVo();
    return this.skills.filter((skill) => skill === due);
  }
}

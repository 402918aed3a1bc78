import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import type { SkillSet } from "./BaseSkillAI";
import { SkillUtils } from "./SkillUtils";

const ATTACK_PAUSE = 5000;

/** A robot's follow controller. */
export interface Companions {
  /** By slot. */
  readonly shikigamis: ReadonlyMap<number, { readonly data: BattleAvo }>;
}

/** Chooses the treasure skills of a robot's companions. The caller casts them and starts their cooldowns. */
export class RobotTreaSkillAI {
  private readonly skills: SkillSet = new Map();
  private readonly attack = new AttackVO();
  private companions: Companions | undefined;
  private nextTime = 0;

  get nextAttackTime(): number {
    return this.nextTime;
  }

  updateData(robot: BattleAvo, companions: Companions): void {
    this.companions = companions;
    this.updateSkills(robot.skill);
  }

  /** Adds the treasure skills among these ids that it does not hold yet. */
  updateSkills(grades: BattleAvo["skill"] = {}): void {
    for (const id of Object.keys(grades)) {
      const temp = TemplateManager.getSkillTempById(Number(id));
      if (temp?.mtype !== SkillType.ShikigamiTreasure || this.skills.has(SkillUtils.getSonTypeByTemp(temp))) continue;
      const skill = new SkillAttackVO();
      SkillUtils.computeSkgmSkill(skill, temp, 0);
      SkillUtils.startCooldown(skill);
      skill.eff = temp.modul;
      this.skills.set(skill.id, skill);
    }
  }

  getSkillAttack(): AttackVO | undefined {
    this.nextTime = GApp.timer + ATTACK_PAUSE;
    const skill = this.getCastSkillVo();
    const caster = this.getBattleVoBySkill(skill);
    return caster && SkillUtils.formatAttack(skill, caster, this.attack);
  }

  /** Of the ready skills, the one with the highest `sort`. */
  getCastSkillVo(): SkillAttackVO | undefined {
    return [...this.skills.values()].filter(SkillUtils.isReady).sort((a, b) => b.sort - a.sort)[0];
  }

  getBattleVoBySkill(skill: SkillAttackVO | undefined): BattleAvo | undefined {
    const slot = skill?.temp?.p1;
    return slot === undefined ? undefined : this.companions?.shikigamis.get(slot)?.data;
  }

  dispose(): void {
    this.skills.clear();
    this.companions = undefined;
  }
}

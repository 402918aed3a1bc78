import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import { SkillAttackVO } from "../records/SkillAttackVO";
import { PlayerSkillQueue } from "./PlayerSkillQueue";
import { SkillUtils } from "./SkillUtils";

/** Skill records by family key. */
export type SkillSet = Map<number, SkillAttackVO>;

/** Decides with which skill, if any, a unit strikes next. It answers with one attack record that it fills anew. */
export abstract class BaseSkillAI {
  /** The auto-cast switch of the skill bar. */
  auto = false;
  /** The skills for the unit's own blows. */
  readonly takeSkill: SkillSet = new Map();

  /** Handed in for the next blows, the oldest first. */
  protected readonly _nowSkill: SkillAttackVO[] = [];
  protected readonly _attackVo = new AttackVO();
  /** The blows struck on this map. */
  protected _ackCount = 0;
  private readonly _svoDic: SkillSet = new Map();
  private combo = 0;

  constructor(protected readonly queue = new PlayerSkillQueue()) {}

  getSkillAttack(unit: BattleAvo | undefined): AttackVO | undefined {
    if (!unit) return undefined;
    this._ackCount++;
    const skill = this.chooseSkill(unit);
    if (skill) SkillUtils.startCooldown(skill);
    return this.formatAttackVO(skill, unit);
  }

  /** The blow that opens a fight: the combination of plain attacks begins afresh. */
  getFirstAttack(unit: BattleAvo | undefined): AttackVO | undefined {
    this.combo = 0;
    return this.getSkillAttack(unit);
  }

  /** The attack record for a skill, or for the next of the plain attacks. */
  formatAttackVO(skill: SkillAttackVO | undefined, unit: BattleAvo): AttackVO {
    const attack = this._attackVo;
    if (skill) return SkillUtils.formatAttack(skill, unit, attack);
    attack.atkIndex = this.combo++ % StaticData.SKILL_INFO_COMMON_LENGTH;
    const shows = unit.is_changeAvatar ? StaticData.SKILL_INFO_COMMON_NONE : StaticData.SKILL_INFO_COMMON;
    return SkillUtils.formatAttack(undefined, unit, attack, SkillUtils.getReplaceSkill(unit) ?? shows[attack.atkIndex]);
  }

  /** The one record under this key. It outlives the skill's being taken off, and so does its cooldown. */
  recordOf(key: number): SkillAttackVO {
    const skill = this._svoDic.get(key) ?? new SkillAttackVO();
    this._svoDic.set(key, skill);
    return skill;
  }

  /** Hands in a skill for the next blow. */
  addSkillVo(skill: SkillAttackVO): void {
    this._nowSkill.push(skill);
  }

  /** The same, by the family key of a taken skill or by the id of a row. */
  addSkill(id: number): void {
    const temp = TemplateManager.getSkillTempById(id);
    const skill = this.takeSkill.get(id) ?? (temp && SkillUtils.prepare(temp, new SkillAttackVO(), 1));
    if (skill) this.addSkillVo(skill);
  }

  /** A skill that stays out of the queue is cast only when it is handed in. */
  saveTakeSkillVo(skill: SkillAttackVO, queued = true): void {
    this.takeSkill.set(skill.id, skill);
    if (queued && skill.firequeue) this.queue.add(skill);
  }

  removeSkillToQueue(skill: SkillAttackVO | undefined): void {
    if (skill) this.queue.remove(skill);
  }

  /** Restarts every cooldown, at the end of a map. */
  resetCD(): void {
    this._ackCount = 0;
    this._nowSkill.length = 0;
    for (const skill of this._svoDic.values()) SkillUtils.startCooldown(skill);
  }

  protected abstract chooseSkill(unit: BattleAvo): SkillAttackVO | undefined;
}

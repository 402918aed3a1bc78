import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { MS_PER_SECOND } from "@/core/time/units";
import { random } from "@/engine";
import { computeSkill } from "../formulas/computeSkill";
import { milli } from "../formulas/milli";
import type { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import type { BattleData } from "../records/BattleData";
import { RoleVO } from "../records/RoleVO";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { PLAIN_ATTACK_ID, type SkillShow, skillFamily } from "../records/skillTables";

/** Turns skill rows into castable skills, and those into attack records. */
export const SkillUtils = {
  /** The family key, which all levels of a skill share. */
  getSonTypeByTemp(temp: SkillTemp): number {
    return skillFamily(temp.id);
  },

  temp2svo(temp: SkillTemp, skill: SkillAttackVO): SkillAttackVO {
    skill.temp = temp;
    skill.tid = temp.id;
    skill.id = SkillUtils.getSonTypeByTemp(temp);
    skill.st = temp.mtype;
    skill.sort = temp.sort ?? 0;
    skill.p1 = temp.damagep1 ?? 0;
    skill.p2 = temp.damagep2 ?? 0;
    skill.p3 = temp.damagep3 ?? 0;
    return skill;
  },

  /** Gives a record its row and grade. A new one starts to cool down; one that is rebuilt keeps its time. */
  prepare(temp: SkillTemp, skill: SkillAttackVO, grade: number): SkillAttackVO {
    SkillUtils.temp2svo(temp, skill).grade = grade;
    SkillUtils.skillCooldown(skill);
    if (skill.atkTime === 0) SkillUtils.startCooldown(skill);
    return skill;
  },

  /** Sets the values of a companion's skill, for the step that the companion has reached. */
  computeSkgmSkill(skill: SkillAttackVO, temp: SkillTemp, step: number): void {
    SkillUtils.temp2svo(temp, skill).grade = step + 1;
    computeSkill(skill);
  },

  /** Of a caster's attributes only the companions' haste shortens a cooldown. */
  skillCooldown(skill: SkillAttackVO, caster?: BattleData): void {
    if (!skill.temp?.cd) return;
    const cooldown = skill.temp.cd * MS_PER_SECOND;
    skill.atkcd = caster && skill.is_shikigami ? SkillUtils.hastened(cooldown, caster) : cooldown;
  },

  /** What a companion's haste leaves of a time. */
  hastened(ms: number, companion: BattleData): number {
    const haste = companion.t_shikigami_atkfre + companion.t_all_shikigamiatkfre || 0;
    return Math.floor(ms / (1 + haste * milli));
  },

  startCooldown(skill: SkillAttackVO, caster?: BattleData): void {
    SkillUtils.skillCooldown(skill, caster);
    skill.atkTime = GApp.timer + skill.atkcd;
    skill.wait = false;
  },

  isReady(skill: SkillAttackVO): boolean {
    return skill.atkTime <= GApp.timer;
  },

  /** A skill's look, with the effects that its source has chosen in place of the table's. */
  getSkillData({ tid, eff, cast }: SkillAttackVO): SkillShow | undefined {
    const show = StaticData.SKILL_INFO[skillFamily(tid)];
    return eff || cast ? { ...show, attack: eff ?? show?.attack, cast: cast ?? show?.cast } : show;
  },

  /** The look of an attack that the server reports of another player. */
  getOtherSkillData(skillId: number): SkillShow | undefined {
    return StaticData.SKILL_INFO[skillFamily(skillId)] ?? StaticData.SKILL_INFO_COMMON[skillId - PLAIN_ATTACK_ID];
  },

  /** What a role strikes with in place of its plain attacks while it is transformed. */
  getReplaceSkill(unit: BattleAvo): SkillShow | undefined {
    if (!(unit instanceof RoleVO && unit.is_henshin)) return undefined;
    const index = random.int(0, 1);
    const attack = [unit.morph_atk_i, unit.morph_atk_ii][index];
    return attack ? { ...StaticData.SKILL_INFO_COMMON[index], attack } : undefined;
  },

  /** While a role is transformed its companions fight unseen, and their damage joins its own numbers. */
  checkShowDamage(attacker: BattleAvo, skill?: SkillAttackVO): boolean {
    return !attacker.master?.is_henshin || skill?.st === SkillType.ShikigamiPlain;
  },

  /** Fills in how an attack looks, when it lands and whom it reaches. */
  formatSkillData(attack: AttackVO, show: SkillShow = {}): AttackVO {
    attack.skillaction = show;
    attack.atkshape = show.atkshape ?? 0;
    attack.atkrange = show.atkrange ?? 0;
    attack.repel = show.repel ?? 0;
    attack.bruiseEff = show.bruise;
    attack.bruiseDelay = show.bruiseDelay ?? 0;
    attack.bruiseMaxDelay = show.bruiseMaxDelay ?? 0;
    attack.multirate = show.multirate;
    attack.multidelay = show.multidelay;
    return attack;
  },

  /** Makes the record that of this unit's attack; without a skill, of a plain one, whose look the caller gives. */
  formatAttack(skill: SkillAttackVO | undefined, unit: BattleAvo, attack: AttackVO, show?: SkillShow): AttackVO {
    unit.attackType = skill?.st ?? SkillType.Plain;
    attack.skill = skill;
    attack.uid = unit.id;
    attack.atkAttr = unit;
    attack.count = skill?.temp?.atkcount ?? 1;
    return SkillUtils.formatSkillData(attack, skill ? SkillUtils.getSkillData(skill) : show);
  },
};

import { GApp } from "@/core/GApp";
import { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import type { SkillSet } from "./BaseSkillAI";
import { SkillUtils } from "./SkillUtils";

const ATTACK_PAUSE = 5000;

/** A follow controller. */
export interface Companions {
  /** By slot. */
  readonly shikigamis: ReadonlyMap<number, { readonly data: BattleAvo }>;
}

/** Chooses among the treasure skills of a role's companions. The caller casts them and starts their cooldowns. */
export abstract class BaseTreaSkillAI {
  protected readonly _skillDict: SkillSet = new Map();
  protected readonly attack = new AttackVO();
  protected abstract readonly companions: Companions | undefined;
  private _nextAttackTime = 0;

  get nextAttackTime(): number {
    return this._nextAttackTime;
  }

  getSkillAttack(): AttackVO | undefined {
    this._nextAttackTime = GApp.timer + ATTACK_PAUSE;
    const skill = this.getCastSkillVo();
    const caster = this.getBattleVoBySkill(skill);
    return caster && SkillUtils.formatAttack(skill, caster, this.attack);
  }

  /** Of the ready skills whose companion is on the map, the one with the highest `sort`. */
  getCastSkillVo(): SkillAttackVO | undefined {
    const canCast = (skill: SkillAttackVO) => SkillUtils.isReady(skill) && this.getBattleVoBySkill(skill);
    return [...this._skillDict.values()].filter(canCast).sort((a, b) => b.sort - a.sort)[0];
  }

  getBattleVoBySkill(skill: SkillAttackVO | undefined): BattleAvo | undefined {
    const slot = skill?.temp?.p1;
    return slot === undefined ? undefined : this.companions?.shikigamis.get(slot)?.data;
  }
}

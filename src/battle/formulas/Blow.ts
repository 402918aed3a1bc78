import { ComConst } from "@/core/utils/ComConst";
import { type DamageTypes, mergerDamageType } from "@/core/utils/damageTypes";
import type { BattleAvo, DamageParam } from "../records/BattleAvo";
import type { BattleData } from "../records/BattleData";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { type Factor, factors } from "./factors";
import { milli } from "./milli";

const ATTACK_EXPONENT = 0.8;
const LEAST_REDUCTION = 0.4;

/** Damage grows more slowly than attack does. */
export function power(attack: number): number {
  return Math.max(0, attack) ** ATTACK_EXPONENT;
}

/** The divisor for a sum of reductions. No weakness makes a hit more than two and a half times as strong. */
export function reduction(sum: number): number {
  return Math.max(LEAST_REDUCTION, 1 + sum);
}

/** One landed hit as the formulas see it, with the terms that several of them share. */
export class Blow {
  /** The attacker's and the defender's battle data. */
  readonly a: BattleData;
  readonly d: BattleData;
  /** The skill's share of the attack, and its two flat amounts. */
  readonly k: number;
  readonly f2: number;
  readonly f3: number;

  constructor(
    readonly attacker: BattleAvo,
    readonly defender: BattleAvo,
    readonly codes: DamageTypes,
    readonly skill?: SkillAttackVO,
  ) {
    this.a = attacker.attr;
    this.d = defender.attr;
    this.k = (skill?.p1 ?? 0) * milli;
    this.f2 = skill?.p2 ?? 0;
    this.f3 = skill?.p3 ?? 0;
  }

  /** The same hit with its source's code added to the list. */
  from(source: number | undefined): Blow {
    if (!source) return this;
    return new Blow(this.attacker, this.defender, mergerDamageType(this.codes, source), this.skill);
  }

  of(factor: Factor): number {
    return factor(this.codes, this.a, this.d);
  }

  get atk(): number {
    return this.of(factors.atkValue);
  }

  /** The share that gets through the defender's armour. */
  get unabsorbed(): number {
    return 1 - factors.dmgFree(this.a, this.d);
  }

  get blockRate(): number {
    return this.of(factors.blockDmgRate);
  }

  get blocked(): number {
    return this.of(factors.blockDmg);
  }

  get critOverBlock(): number {
    return this.of(factors.critDmgRate) / this.blockRate;
  }

  /** The flat amounts of a critical and of an excellent hit. */
  get critFlat(): number {
    return this.of(factors.critDmg) + this.of(factors.exDmg);
  }

  /** True damage, less the flat defences. */
  get pierce(): number {
    return this.a.t_truedam - this.d.t_absdef - this.blocked;
  }

  get dmgup(): number {
    return this.a.t_dmgup * milli;
  }

  get pvpBonus(): number {
    return factors.pvp_damup(this.attacker, this.defender);
  }

  /** The bonus against a boss or against another player. */
  get foeBonus(): number {
    return factors.boss_dmg_atk(this.attacker, this.defender) + this.pvpBonus;
  }

  /** The bonuses that come of the hit's kinds, of the two units' lives and of who the foe is. */
  get situationBonus(): number {
    const lives = this.of(factors.execDmg) + this.of(factors.fullpowDmg) + this.of(factors.duelDmg);
    return this.of(factors.exDmgRate) + lives + this.foeBonus;
  }

  get pvpResist(): number {
    return factors.pvp_dmgres(this.attacker, this.defender);
  }

  /** The reductions that hold against most sources. */
  get resist(): number {
    return this.d.t_dmgresistup * milli + this.pvpResist;
  }

  /** Those against a unit's own blows. */
  get armouredResist(): number {
    return this.resist + factors.boss_dmg_def(this.attacker, this.defender);
  }
}

/** The amount of a landed hit: a whole number of at least 1. */
export type AmountFormula = (
  attacker: BattleAvo,
  defender: BattleAvo,
  param: DamageParam,
  skill?: SkillAttackVO,
) => number;

export function wholeAmount(value: number): number {
  return value > 1 ? Math.floor(value) : 1;
}

export function amountFormula(compute: (blow: Blow) => number): AmountFormula {
  return (attacker, defender, { dmType }, skill) =>
    ComConst.TEST_DAMAGE || wholeAmount(compute(new Blow(attacker, defender, dmType, skill)));
}

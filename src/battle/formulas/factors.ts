import type { AttrKey } from "@/core/attributes/attributeKeys";
import { checkIncludeDamage, type DamageTypes } from "@/core/utils/damageTypes";
import type { BattleAvo } from "../records/BattleAvo";
import type { BattleData } from "../records/BattleData";
import { DamageCode } from "../records/DamageCode";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { UnitType } from "../records/UnitType";
import type { CritSource } from "./checks";
import { milli } from "./milli";

/** What a hit of each kind is worth before the attribute that raises it. */
const BASE_RATE = { crit: 1.5, block: 1.5, godSlay: 2, soul: 1.3, henshin: 1.2, excellent: 0.2, lucky: 0.4 };
const ATTACK_PER_GOD_FORCE = 2;
const MOST_ARMOUR = 0.75;
const ARMOUR_INERTIA = 100;
const EXECUTE_BELOW = 0.3;
const FULL_POWER_FROM = 0.9;

export type Factor = (codes: DamageTypes, attacker: BattleData, defender: BattleData) => number;

const has = checkIncludeDamage;

/** Multiplies a hit of one kind, and leaves any other as it is. */
function rateOf(code: number, base: number, raisedBy: AttrKey): Factor {
  return (codes, attacker) => (has(codes, code) ? base + attacker.total(raisedBy) * milli : 1);
}

/** Adds a flat amount to a hit of one kind. */
function flatOf(code: number, amount: AttrKey): Factor {
  return (codes, attacker) => (has(codes, code) ? attacker.total(amount) : 0);
}

/** Adds to the bonus sum while the two units' lives stand as given. */
function bonusWhile(holds: (own: number, other: number) => boolean, bonus: AttrKey): Factor {
  return (_codes, attacker, defender) =>
    holds(attacker.lifeShare, defender.lifeShare) ? attacker.total(bonus) * milli : 0;
}

const sourceCritRate = (source: CritSource) => rateOf(DamageCode.Crit, BASE_RATE.crit, `${source}_critdam`);
const critDmg = flatOf(DamageCode.Crit, "crit_dam");

function isCharacter(unit: BattleAvo): boolean {
  const { type, isRival } = unit.master ?? unit;
  return isRival || type === UnitType.Role || type === UnitType.Robot;
}

const isPvP = (attacker: BattleAvo, defender: BattleAvo) => isCharacter(attacker) && isCharacter(defender);

/** The share of a hit that defence absorbs. It is measured against the attack, so it never goes out of scale. */
function dmgFree(attacker: BattleData, defender: BattleData): number {
  const defence = Math.max(0, defender.t_def - attacker.t_defdefy);
  return (MOST_ARMOUR * defence) / (defence + 2 * Math.max(0, attacker.t_atk) + ARMOUR_INERTIA);
}

/** The terms from which the amounts are built. */
export const factors = {
  atkValue(_codes: DamageTypes, attacker: BattleData): number {
    return Math.max(0, attacker.t_atk + ATTACK_PER_GOD_FORCE * attacker.t_god_force);
  },

  dmgFree,

  critDmgRate: rateOf(DamageCode.Crit, BASE_RATE.crit, "crit_dmgup"),
  critDmg,

  blockDmgRate(codes: DamageTypes, _attacker: BattleData, defender: BattleData): number {
    return has(codes, DamageCode.Block) ? BASE_RATE.block + defender.t_block_dmgdown * milli : 1;
  },

  blockDmg(codes: DamageTypes, _attacker: BattleData, defender: BattleData): number {
    return has(codes, DamageCode.Block) ? defender.t_block_dam : 0;
  },

  exDmgRate(codes: DamageTypes, attacker: BattleData, _defender: BattleData): number {
    const excellent = has(codes, DamageCode.Excellent) ? BASE_RATE.excellent + attacker.t_ex_dmgup * milli : 0;
    const lucky = has(codes, DamageCode.Lucky) ? BASE_RATE.lucky + attacker.t_lck_dmgup * milli : 0;
    return excellent + lucky;
  },
  exDmg: flatOf(DamageCode.Excellent, "ex_dam"),

  execDmg: bonusWhile((_own, other) => other < EXECUTE_BELOW, "exec_dmgup"),
  fullpowDmg: bonusWhile((own) => own >= FULL_POWER_FROM, "fullpow_dmgup"),
  duelDmg: bonusWhile((own, other) => own > other, "duel_dmgup"),

  // Who fights whom

  boss_dmg_atk(attacker: BattleAvo, defender: BattleAvo): number {
    return defender.isTrueBoss ? attacker.attr.t_boss_dmg_atk * milli : 0;
  },

  /**
   * Carries the armour too: the formulas that take this term are just those whose main part `dmgFree` leaves alone,
   * and dividing by 1 + free / (1 - free) is multiplying by 1 - free.
   */
  boss_dmg_def(attacker: BattleAvo, defender: BattleAvo): number {
    const free = dmgFree(attacker.attr, defender.attr);
    return free / (1 - free) + (attacker.isTrueBoss ? defender.attr.t_boss_dmg_def * milli : 0);
  },

  pvp_damup(attacker: BattleAvo, defender: BattleAvo): number {
    return isPvP(attacker, defender) ? attacker.attr.t_pvp_damup * milli : 0;
  },

  pvp_dmgres(attacker: BattleAvo, defender: BattleAvo): number {
    return isPvP(attacker, defender) ? defender.attr.t_pvp_dmgres * milli : 0;
  },

  // Soul seizing and god slaying

  soulDamupRate: rateOf(DamageCode.Soul, BASE_RATE.soul, "soul_dmgup"),
  soulDamdownRate(codes: DamageTypes, _attacker: BattleData, defender: BattleData): number {
    return has(codes, DamageCode.Soul) ? 1 + defender.t_soul_dmgdown * milli : 1;
  },
  soulDamVal: flatOf(DamageCode.Soul, "soul_dam"),
  godslayDamupRate: rateOf(DamageCode.GodSlay, BASE_RATE.godSlay, "godslay_dmgup"),
  godslayDamVal: flatOf(DamageCode.GodSlay, "godslay_dam"),

  // Transformation

  henshinDmgup: rateOf(DamageCode.Henshin, BASE_RATE.henshin, "henshin_dmgup"),
  henshinDmgdown(_codes: DamageTypes, _attacker: BattleData, defender: BattleData): number {
    return defender.buffAttr.henshin_state ? 1 + defender.t_henshin_dmgdown * milli : 1;
  },
  henshinDmg: flatOf(DamageCode.Henshin, "henshin_dam"),
  henshinAtk: flatOf(DamageCode.Henshin, "henshin_atk"),
  henskinskilldmgup(attacker: BattleData, _defender: BattleData, skill?: SkillAttackVO): number {
    return skill && attacker.buffAttr.henshin_state ? attacker.t_henshin_skilldmgup * milli : 0;
  },

  // Critical hits of what fights beside the player

  /** A treasure's hit is rolled as its owner's are, and so has the ordinary code. */
  shikigamiCritDmgRate(codes: DamageTypes, attacker: BattleData, _defender: BattleData, attackType: number): number {
    const code = attackType === SkillType.ShikigamiTreasure ? DamageCode.Crit : DamageCode.ShikigamiCrit;
    return has(codes, code) ? BASE_RATE.crit + attacker.t_shikigami_critdam * milli : 1;
  },
  bladeCritDmgRate: sourceCritRate("blade"),
  bladeCritDmgPlus: critDmg,
  rideCritDmgRate: sourceCritRate("ride"),
  rideCritDmgPlus: critDmg,
  fireCritDmgRate: sourceCritRate("fire"),
  fireCritDmg: critDmg,
  talismanCritDmgRate: sourceCritRate("talisman"),
  talismanCritDmgPlus: critDmg,
  dharmaCritDmgRate: sourceCritRate("dharma"),
  dharmaCritDmg: critDmg,
  childCritDmgRate: sourceCritRate("comb"),
  childCritDmgPlus: critDmg,
};

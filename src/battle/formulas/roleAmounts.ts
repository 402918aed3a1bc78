/*
 * Turns an attacker, a defender and their fight values, gathered in a Blow, into damage numbers.
 * The usual shape is a main part, power times rates divided by a reduction, with flat amounts and
 * the pierce value added. skillAmount and grantedAmount hold the shapes that several skills share,
 * while amountFormula and extraFormula wrap a formula into a function that is given the two units.
 * What extraFormula makes stands beside a hit and is 0 when the hit lacks the kind in question.
 */
import { checkIncludeDamage, type DamageTypes } from "@/core/utils/damageTypes";
import { BuffEffectType } from "../buffs/buffKinds";
import type { BattleAvo } from "../records/BattleAvo";
import type { BattleData } from "../records/BattleData";
import { DamageCode } from "../records/DamageCode";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { amountFormula, Blow, power, reduction } from "./Blow";
import { ELEMENTS, elementOf, LEAST_ELEMENT_RESIST } from "./elements";
import { factors } from "./factors";
import { milli } from "./milli";

/**
 * The henshin attack joins the ordinary one before power is applied, so both go through the same
 * conversion.
 */
function ownPower(blow: Blow): number {
  return power(blow.atk + blow.of(factors.henshinAtk));
}

/** What the kinds of the hit multiply it by. */
function kindsRate(blow: Blow): number {
  // Up and down factors are divided, not subtracted: 1.5 over 1.2 gives 1.25, and equal factors
  // cancel out to 1.
  const henshin = blow.of(factors.henshinDmgup) / blow.of(factors.henshinDmgdown);
  const soul = blow.of(factors.soulDamupRate) / blow.of(factors.soulDamdownRate);
  return henshin * blow.critOverBlock * blow.of(factors.godslayDamupRate) * soul;
}

/** What they add to it. */
function kindsFlat(blow: Blow): number {
  return blow.critFlat + blow.of(factors.godslayDamVal) + blow.of(factors.soulDamVal) + blow.of(factors.henshinDmg);
}

/**
 * Both arguments are per mille: 500 against a resist of 250 gives 1.5 / 1.25 = 1.2. However
 * negative the resist is, the divisor stays at LEAST_ELEMENT_RESIST or above.
 */
function elementRate(dmgup: number, resist: number): number {
  return (1 + dmgup * milli) / Math.max(LEAST_ELEMENT_RESIST, 1 + resist * milli);
}

/** What the skill's element multiplies its flat part by. */
function skillAttrCoeff(skill: SkillAttackVO | undefined, attacker: BattleData, defender: BattleData): number {
  // Of several mastery buffs the last in the list counts, and the skill's own element is then
  // ignored.
  const mastery = attacker.listActiveBuffs(BuffEffectType.ElementMastery).at(-1);
  if (mastery) {
    // The attacker's best element is set against the defender's lowest resist, even if the two
    // belong to different elements.
    const strongest = Math.max(...ELEMENTS.map(({ stem }) => attacker.total(`${stem}damup`)));
    const weakest = Math.min(...ELEMENTS.map(({ stem }) => defender.total(`${stem}resist`)));
    return elementRate(strongest + mastery.buffValue, weakest);
  }
  // A skill without an element leaves the flat part unchanged, at a rate of 1.
  const stem = elementOf(skill?.temp?.p1)?.stem;
  return stem ? elementRate(attacker.total(`${stem}damup`), defender.total(`${stem}resist`)) : 1;
}

function skillAmount(blow: Blow): number {
  const { a, d, skill } = blow;
  const spellBonus = a.t_spelldmgup * milli + factors.henskinskilldmgup(a, d, skill);
  const bonus = 1 + blow.dmgup + spellBonus + blow.situationBonus;
  const resist = reduction(blow.armouredResist + d.t_spellresistup * milli);
  const main = ((blow.k * ownPower(blow) + blow.f2) * kindsRate(blow) * bonus) / resist;
  // A high t_spellresist makes this part negative, and it then eats into the main part: 100 - 300
  // + 50 leaves -150 before the rates. That is why largedemonDamage floors the sum at 0 before it
  // adds f3.
  const flat = (a.t_spelldmg - d.t_spellresist + kindsFlat(blow)) * blow.unabsorbed * skillAttrCoeff(skill, a, d);
  return main + flat + blow.pierce;
}

/** A skill that the player is granted by a bond, a guild or a realm: flat defences cannot eat into its main part. */
function grantedAmount(blow: Blow, base: number, flat = 0): number {
  // Of the kinds of the hit, only critical and block values count here; the henshin, soul and
  // godslay factors that skillAmount applies are left out.
  const bonus = 1 + blow.dmgup + blow.situationBonus;
  const main = (base * blow.unabsorbed * blow.critOverBlock * bonus) / reduction(blow.resist);
  return main + Math.max(0, blow.pierce + blow.critFlat + flat);
}

/** A second number beside a hit of one kind: a whole number of at least 0. */
function extraFormula(code: number, compute: (blow: Blow) => number) {
  return (codes: DamageTypes, attacker: BattleAvo, defender: BattleAvo): number => {
    if (!checkIncludeDamage(codes, code)) return 0;
    const blow = new Blow(attacker, defender, codes);
    const extra = compute(blow) / reduction(blow.resist);
    // NaN is not greater than 0 either, so it ends as 0 just like a negative result; 12.9 becomes
    // 12.
    return extra > 0 ? Math.floor(extra) : 0;
  };
}

/** The amounts of the blows that a unit strikes itself. */
export const roleAmounts = {
  skillAttrCoeff,

  attackDamage: amountFormula((blow) => {
    const bonus = 1 + blow.dmgup + blow.situationBonus;
    const main = (ownPower(blow) * kindsRate(blow) * bonus) / reduction(blow.armouredResist);
    return main + kindsFlat(blow) * blow.unabsorbed + blow.pierce;
  }),

  skillDamage: amountFormula(skillAmount),

  athenaSkillDamage: amountFormula((blow) => {
    // Uses foeBonus in place of situationBonus, and power without the henshin attack.
    const bonus = 1 + blow.dmgup + blow.foeBonus;
    const main = (blow.k * power(blow.atk) * blow.critOverBlock * bonus) / reduction(blow.armouredResist);
    return main + blow.of(factors.critDmg) * blow.unabsorbed + blow.pierce;
  }),

  marryDamage: amountFormula((blow) => grantedAmount(blow, blow.k * power(blow.atk + blow.a.free_atk) + blow.f2)),

  familyDamage: amountFormula((blow) => grantedAmount(blow, blow.k * power(blow.atk) + blow.f2)),

  turnupDamage: amountFormula((hit) => {
    // The values below are those of the blow derived for the Turnup kind, not those of the hit
    // passed in.
    const blow = hit.from(DamageCode.Turnup);
    return grantedAmount(blow, blow.k * power(blow.atk) + blow.f2 * blow.a.fcul, blow.f3);
  }),

  /** A skill whose second flat amount nothing reduces. */
  largedemonDamage: amountFormula((blow) => Math.max(0, skillAmount(blow)) + blow.f3),

  /** A bought war skill is worth the same in everybody's hands: per mille of the target's life, and a flat amount. */
  lxWarDamage: amountFormula((blow) => (blow.k * blow.d.t_hp + blow.f2) / reduction(blow.pvpResist)),

  wargodDamage: extraFormula(DamageCode.WarGod, (blow) => {
    const { a } = blow;
    // The nearer the roll comes to the chance, the harder the hit. With a chance of 200 and a roll
    // of 0.1 the place is 0.5; between a bottom of 100 and a top of 300 that makes a scale of 0.2.
    const placeBelowChance = blow.attacker.ranVo.ran_wargod / (a.t_wargod_chance * milli);
    const scale = (placeBelowChance * (a.t_wargod_dmgtop - a.t_wargod_dmgbtn) + a.t_wargod_dmgbtn) * milli;
    const bonus = 1 + a.t_wargod_dmgup * milli + blow.dmgup + blow.pvpBonus;
    return (power(blow.atk) * blow.unabsorbed * scale + a.t_wargod_dam) * bonus;
  }),

  cudgelDamage: extraFormula(DamageCode.Cudgel, (blow) => {
    // The flat t_cudgel_dam is added after t_cudgel_dmgup but before the last bonus, so only the
    // latter raises it.
    const base = power(blow.atk) * blow.unabsorbed * (1 + blow.a.t_cudgel_dmgup * milli) + blow.a.t_cudgel_dam;
    return base * (1 + blow.dmgup + blow.pvpBonus);
  }),
};

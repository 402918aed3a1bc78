/*
 * Computes the damage of companions, worn pieces and other helpers that strike for the player.
 * Each formula makes a Blow, adds the code of its source if it has one, and builds a base from the
 * skill's share of the powered attack plus flat amounts. Armour, critical rate and bonuses scale
 * that base, the defender's reductions divide it, and the result becomes a whole number of at
 * least 1. Two factories cover the sources that differ only in attribute names and factors;
 * shikigamiDamage and childDamage apply armour and flat amounts in an order of their own.
 */
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { ComConst } from "@/core/utils/ComConst";
import { mergerDamageType } from "@/core/utils/damageTypes";
import type { BattleAvo, DamageParam } from "../records/BattleAvo";
import { DamageCode } from "../records/DamageCode";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { type AmountFormula, amountFormula, Blow, power, reduction, wholeAmount } from "./Blow";
import { elementOf, LEAST_ELEMENT_RESIST } from "./elements";
import { type Factor, factors } from "./factors";
import { summonTypeSlot } from "./fightSlots";
import { milli } from "./milli";

const OWNER_ATTACK_SHARE = 1 / 5;
const SHIKIGAMI_ATTACK_WEIGHT = 1.8;

interface Ally {
  /**
   * The prefix of the attributes to read: "blade" leads to blade_atk and blade_dmgup.
   */
  stem: "blade" | "ride" | "fire" | "talisman" | "dharma";
  /**
   * Without a code, Blow.from returns the same blow and the hit keeps the codes it came with.
   */
  code?: number;
  flat: AttrKey;
  critRate: Factor;
  critPlus: Factor;
}

/** Something with an attack and critical hits of its own. */
function allyFormula({ stem, code, flat, critRate, critPlus }: Ally): AmountFormula {
  return amountFormula((hit) => {
    const blow = hit.from(code);
    const { a, d } = blow;
    // Only the attack goes through power; the flat amounts join afterwards at full value. With k
    // 1.5, a summed attack of 32 and flat amounts of 10, power gives 16 and the base is 34.
    const base = blow.k * power(blow.atk + a.total(`${stem}_atk`)) + blow.f2 + a.total(flat) + blow.of(critPlus);
    const rate = (blow.of(critRate) / blow.blockRate) * (1 + a.total(`${stem}_dmgup`) * milli);
    // The blocked amount comes off last, so neither bonuses nor reductions scale it. A base of 500
    // with 0.8 unabsorbed, rate 1.5 and divisor 1.2 gives 500, and 40 blocked leaves 460.
    return (base * blow.unabsorbed * rate) / reduction(d.t_dmgresistup * milli) - blow.blocked;
  });
}

/** Something worn, which strikes with its wearer's attack and critical hits. */
function wornFormula(stem: "fancyweapon" | "fancywing", code: number): AmountFormula {
  return amountFormula((hit) => {
    const blow = hit.from(code);
    const base = blow.k * power(blow.atk) + blow.f2 + blow.critFlat + blow.a.total(`${stem}dam`);
    // The piece's own bonus and the situation's are added together, not multiplied: 0.2 and 0.3
    // give 1.5.
    const bonus = 1 + blow.a.total(`${stem}_dmup`) * milli + blow.situationBonus;
    // pierce already has the blocked amount taken off, so it is not subtracted here again. True
    // damage joins after the division and is not scaled.
    return (base * blow.unabsorbed * blow.critOverBlock * bonus) / reduction(blow.resist) + blow.pierce;
  });
}

/** How a companion spirit's kind of attack reads the skill's values. */
function shikigamiTerms({ a, f2, f3 }: Blow, attackType: number) {
  // The skill's second and third values change their meaning with the kind. A plain attack reads
  // them as flat damage and element share, the others as element share and damage that armour does
  // not touch.
  if (attackType === SkillType.ShikigamiPlain) {
    return { flat: f2 + a.t_shikigami_dmgplus, elementShare: f3, unabsorbable: 0, spellBonus: 0 };
  }
  const secret = attackType === SkillType.ShikigamiSecret ? a.t_shikigami_okidmg : 0;
  const treasure = attackType === SkillType.ShikigamiTreasure ? a.t_shikigami_treasuredam : 0;
  return {
    flat: a.t_shikigami_spellplus + secret + treasure,
    elementShare: f2,
    unabsorbable: f3,
    spellBonus: a.t_shikigami_spelldmg + a.t_all_shikigamispelldmg,
  };
}

/** Also adds the code of its element to the hit, which colours the number. */
function shikigamiDamage(
  attacker: BattleAvo,
  defender: BattleAvo,
  param: DamageParam,
  skill?: SkillAttackVO,
  attackType = attacker.attackType,
): number {
  // Answers before param is touched, so a test hit gets no element code.
  if (ComConst.TEST_DAMAGE) return ComConst.TEST_DAMAGE;
  // The factors below read this blow's codes, which do not include the element's code; that one
  // goes only into param.
  const blow = new Blow(attacker, defender, param.dmType, skill).from(DamageCode.Shikigami);
  const { a, d } = blow;
  const elementId = skill?.temp?.p1 ?? 0;
  const element = elementOf(elementId);
  // A plain attack shows its element only if the summon type slot confirms it; with the slot empty
  // it keeps the general code. The element's damage counts either way.
  const showsElement = attackType !== SkillType.ShikigamiPlain || summonTypeSlot.get()?.(elementId);
  const code = element && showsElement ? element.code : DamageCode.Shikigami;
  param.dmType = mergerDamageType(param.dmType, code);

  // Without an element these three are 0, so the element's share, bonus and resistance drop out of
  // the sums below.
  const elementDamage = element ? a.total(`${element.stem}dam`) : 0;
  const elementBonus = element ? a.total(`${element.stem}damup`) : 0;
  const elementResist = element ? d.total(`${element.stem}resist`) : 0;
  const { flat, elementShare, unabsorbable, spellBonus } = shikigamiTerms(blow, attackType);

  // An owner's attack of 1000 and a companion's of 500 give 200 + 900 = 1100.
  const attack = blow.atk * OWNER_ATTACK_SHARE + SHIKIGAMI_ATTACK_WEIGHT * a.t_shikigami_atk;
  // Armour weakens only the part in brackets. A bracket of 400 at 0.75 unabsorbed gives 300; an
  // element share of 2 on 50 damage adds 100 and an unabsorbable 20 makes 420.
  const base = (blow.k * power(attack) + flat) * blow.unabsorbed + elementShare * elementDamage + unabsorbable;
  const rate = factors.shikigamiCritDmgRate(blow.codes, a, d, attackType) / blow.blockRate;
  const bonus = 1 + (a.t_shikigami_dmgup + a.t_all_shikigamidmgup + spellBonus) * milli;
  // The divisor has a lower limit, so negative resistances can raise the damage only so far and
  // never bring the divisor to zero or below.
  const resist = Math.max(LEAST_ELEMENT_RESIST, 1 + (d.t_shikigami_resist + elementResist) * milli);
  return wholeAmount(((base * rate * bonus) / resist) * (1 + elementBonus * milli) - blow.blocked);
}

const childDamage: AmountFormula = (attacker, defender, { dmType }, skill) => {
  const blow = new Blow(attacker, defender, dmType, skill).from(DamageCode.Child);
  const { a, d } = blow;
  // Here the skill's second value is a share of child_cap, not a flat amount as in allyFormula.
  const base = blow.k * power(blow.atk + a.free_atk) + blow.f2 * milli * a.child_cap;
  const rate = blow.of(factors.childCritDmgRate) / blow.blockRate;
  const bonus = 1 + a.t_comb_dmgup * milli + blow.foeBonus;
  const main = (base * rate * bonus) / reduction(d.t_comb_dmgdown * milli + blow.pvpResist);
  const flat = a.t_comb_dmg - d.t_comb_dmgreduce + blow.of(factors.childCritDmgPlus);
  // The limit of 0 applies before f3 is added, so strong flat defences cannot eat into f3. A main
  // part of 100 with flat -150 at 0.8 unabsorbed gives -40, which counts as 0, and an f3 of 30
  // still lands as 30.
  return wholeAmount(Math.max(0, (main + flat) * blow.unabsorbed) + blow.f3);
};

/** The amounts of what fights beside the player. */
export const allyAmounts = {
  shikigamiDamage,
  childDamage,
  artifactDamage: wornFormula("fancyweapon", DamageCode.Artifact),
  pinionDamage: wornFormula("fancywing", DamageCode.Pinion),
  bladeDamage: allyFormula({
    stem: "blade",
    code: DamageCode.Blade,
    flat: "blade_dmgplus",
    critRate: factors.bladeCritDmgRate,
    critPlus: factors.bladeCritDmgPlus,
  }),
  rideDamage: allyFormula({
    stem: "ride",
    code: DamageCode.Ride,
    flat: "ride_dmgplus",
    critRate: factors.rideCritDmgRate,
    critPlus: factors.rideCritDmgPlus,
  }),
  fireDamage: allyFormula({
    stem: "fire",
    code: DamageCode.Fire,
    flat: "fire_dmgplus",
    critRate: factors.fireCritDmgRate,
    critPlus: factors.fireCritDmg,
  }),
  talismanDamage: allyFormula({
    stem: "talisman",
    flat: "talisman_dmgplus",
    critRate: factors.talismanCritDmgRate,
    critPlus: factors.talismanCritDmgPlus,
  }),
  enlivenerDamage: allyFormula({
    stem: "dharma",
    code: DamageCode.Enlivener,
    flat: "dharma_dmg",
    critRate: factors.dharmaCritDmgRate,
    critPlus: factors.dharmaCritDmg,
  }),
};

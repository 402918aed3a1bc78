/*
 * Works out the damage of one tick from the buff, its target and its caster. Most entries of the
 * table come from small factories, which fix the element or the basis once and return the function
 * that runs at the tick. Elemental formulas divide by the target's resistance to that element,
 * while the shares go through `unabsorbed`, which weighs defence instead. Nothing is rounded or
 * stored here, so the caller gets a plain fraction.
 */
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { random } from "@/engine/time/random";
import { power } from "../../formulas/Blow";
import { type ElementStem, LEAST_ELEMENT_RESIST } from "../../formulas/elements";
import { milli } from "../../formulas/milli";
import type { BattleAvo } from "../../records/BattleAvo";
import type { BattleData } from "../../records/BattleData";
import type { BuffInfo } from "../BuffInfo";
import { BuffClass } from "../buffKinds";
import { attrEntries } from "./attributeEffects";

const MOST_ARMOUR = 0.75;
/**
 * The defence at which half of MOST_ARMOUR is reached.
 */
const ARMOUR_SCALE = 50_000;
/** A share of life is worth at most this many of the caster's blows, or it would melt any boss. */
const MOST_BLOWS_PER_TICK = 10;

/** The damage of one tick. */
export type TickFormula = (buff: BuffInfo, target: BattleAvo, caster: BattleAvo) => number;

/**
 * A pile of 0 counts as one stack, so that the buff still does damage.
 */
const stacks = (buff: BuffInfo) => buff.pileCount || 1;
/**
 * A unit with no full life counts as having lost nothing.
 */
const lostShare = (unit: BattleData) => (unit.t_hp > 0 ? 1 - unit.lifeShare : 0);
const blowOf = (caster: BattleAvo) => power(caster.attr.t_atk);

/**
 * A missing row or parameter becomes 0, which keeps the products below from turning into NaN.
 */
function parameters({ temp }: BuffInfo) {
  return { p1: temp?.typeP1 ?? 0, p2: temp?.typeP2 ?? 0, p3: temp?.typeP3 ?? 0 };
}

/**
 * The share of a blow that gets through. A defence of 50,000 after defiance absorbs 0.75 * 50,000
 * / 100,000, which leaves 0.625. Defiance above the defence makes the term negative, so -50,000
 * gives 1.375. The result stays between 0.25 and 1.75 however large the numbers grow.
 */
function unabsorbed(target: BattleAvo, caster: BattleAvo): number {
  const defence = target.attr.t_def - caster.attr.t_defdefy;
  return 1 - (MOST_ARMOUR * defence) / (Math.abs(defence) + ARMOUR_SCALE);
}

function countOfClass({ attr }: BattleAvo, buffClass: number): number {
  return attr.listActiveBuffs().filter((buff) => buff.temp?.pnltype === buffClass).length;
}

// Elements

/** From 0 up to 1,001, and always the same for a buff that was given its roll. */
function critRoll(buff: BuffInfo): number {
  // Without a given roll each call draws anew, so two ticks of the same buff may differ.
  const fraction = buff.buffRan ? buff.buffRan * milli : random.next();
  // Scatters the roll: a fraction of 0.5 gives 798,521, and the remainder by 1001 is 724.
  return (fraction * 271_828 + 662_607) % 1001;
}

const floored = (divisor: number) => Math.max(LEAST_ELEMENT_RESIST, divisor);
/**
 * Unlike `floored`, this leaves a small positive divisor as it is, even below
 * LEAST_ELEMENT_RESIST, and steps in only where the division would fail or turn the damage
 * negative.
 */
const flooredOnlyAtZero = (divisor: number) => (divisor > 0 ? divisor : LEAST_ELEMENT_RESIST);

/**
 * Armour plays no part here. With P1 100, P2 2, an element damage of 50 and no erosion the base is
 * 200; a damage bonus of 500 makes it 300, and a resistance of 200 divides that by 1.2 to give
 * 250, before any critical factor.
 */
function elemental(stem: ElementStem, floor = floored): TickFormula {
  return (buff, target, { attr: caster }) => {
    const { p1, p2 } = parameters(buff);
    const buffsRaiseChance = stem === "shadow" || stem === "light";
    const chance = buffsRaiseChance ? caster.total(`${stem}crit`) : caster[`${stem}crit`];
    const critRate = critRoll(buff) < chance * milli ? 1 + caster.total(`${stem}critdam`) * milli : 1;
    // The only part that grows with the stacks; P1 and the share by P2 are added once, however
    // high the pile.
    const erosion = stacks(buff) * caster.total(`${stem}damp`) * milli * caster.t_shikigami_atk;
    const base = erosion + caster.total(`${stem}dam`) * p2 + p1;
    // Added to the general bonus, not multiplied with it: 300 and 200 give a factor of 1.5, not
    // 1.56.
    const bossBonus = target.isTrueBoss ? caster.total(`slayboss_${stem}`) : 0;
    const bonus = 1 + (caster.total(`${stem}damup`) + bossBonus) * milli;
    return (base * critRate * bonus) / floor(1 + target.attr.total(`${stem}resist`) * milli);
  };
}

const shadow = elemental("shadow");
const unflooredPoison = elemental("poisn", flooredOnlyAtZero);

// Shares of something

/** P1 per mille of the companion's attack, and P3 per mille of that against a target that is marked. */
function againstMark(isMarked: (target: BattleData, mark: number, p3: number) => boolean): TickFormula {
  // The meaning of P2 depends on the predicate: a type of buff for 153, a buff's id for 183. In
  // 183 a P3 of 0 switches the mark off, so the factor stays 1.
  return (buff, target, caster) => {
    const { p1, p2, p3 } = parameters(buff);
    const factor = isMarked(target.attr, p2, p3) ? p3 * milli : 1;
    return stacks(buff) * p1 * milli * caster.attr.t_shikigami_atk * unabsorbed(target, caster) * factor;
  };
}

/** For each stack, P1 per mille of the basis, and P2. */
function shareOf(basis: TickFormula): TickFormula {
  // Two stacks with P1 500, P2 20 and a basis of 1,000 give 2 * (500 + 20) = 1,040 before armour.
  return (buff, target, caster) => {
    const { p1, p2 } = parameters(buff);
    return stacks(buff) * (p1 * milli * basis(buff, target, caster) + p2) * unabsorbed(target, caster);
  };
}

const ofCaster = (key: AttrKey) => shareOf((_buff, _target, caster) => power(caster.attr.total(key)));

function ofLife(whose: "target" | "caster", life: (unit: BattleData) => number): TickFormula {
  const share = shareOf((_buff, target, caster) => life((whose === "target" ? target : caster).attr));
  // The limit comes last, after stacks, P2 and armour, so none of them can lift the damage above
  // it. With a blow of 1,000 the tick stops at 10,000.
  return (buff, target, caster) => Math.min(share(buff, target, caster), MOST_BLOWS_PER_TICK * blowOf(caster));
}

const fullLife = (unit: BattleData) => unit.t_hp;
const leftLife = (unit: BattleData) => unit.t_lefthp;
const lostLife = (unit: BattleData) => unit.t_hp * lostShare(unit);

/** The formulas of damage over time, each under "damage_" and its effect type. */
export const tickFormulas = {
  damage_120: elemental("ice"),
  damage_121: elemental("burn"),
  damage_123: elemental("elect"),
  damage_124: elemental("poisn"),
  damage_229: shadow,
  damage_230: elemental("light"),
  // The lost life is that of the caster's master if it has one, or else its own; at full life the
  // tick does nothing. P3 is a plain factor here, not per mille.
  damage_223: (buff, target, caster) =>
    unflooredPoison(buff, target, caster) * lostShare((caster.master ?? caster).attr) * parameters(buff).p3,
  // P3 is a plain factor here too: with P3 1, a target that has lost half its life takes 1.5 times
  // the damage, and one at full life the usual amount.
  damage_248: (buff, target, caster) =>
    shadow(buff, target, caster) * (1 + parameters(buff).p3 * lostShare(target.attr)),

  damage_153: againstMark((target, type) => target.listActiveBuffs(type).length > 0),
  damage_183: againstMark((target, id, p3) => p3 !== 0 && target.listActiveBuffs().some((buff) => buff.id === id)),

  damage_251({ temp }, target, caster) {
    // Without a row of attributes the sum is 0, and so is the damage.
    const record = TemplateManager.getAttriTempsById(temp?.attrid) ?? {};
    // Each value is a per mille of the target's own attribute: 50 of an attribute of 2,000 adds
    // 100.
    const sum = sumOf(attrEntries(record), ([key, value]) => value * milli * target.attr[key]);
    return (temp?.pnltype ?? 0) * countOfClass(target, BuffClass.Harmful) * sum * unabsorbed(target, caster);
  },

  damage_107: ofCaster("atk"),
  damage_108: ofCaster("def"),
  damage_109: ofCaster("hit"),
  damage_110: ofCaster("crit"),
  damage_112: ofCaster("block"),
  damage_113: ofCaster("dodge"),
  damage_114: ofCaster("god_force"),
  damage_135: ofCaster("atk"),
  damage_151: ofCaster("blade_atk"),
  damage_152: ofCaster("ride_atk"),
  damage_154: ofCaster("shikigami_atk"),
  damage_159: ofCaster("talisman_atk"),
  damage_184: ofCaster("fire_atk"),
  damage_185: ofCaster("dharma_atk"),
  damage_186: ofCaster("gw_atk"),
  damage_187: ofCaster("free_atk"),
  damage_188: ofCaster("henshin_atk"),
  damage_193: ofCaster("truedam"),
  damage_195: ofCaster("spelldmg"),
  damage_201: ofCaster("burndam"),
  damage_203: ofCaster("icedam"),
  damage_204: ofCaster("electdam"),
  damage_206: ofCaster("poisndam"),
  damage_207: ofCaster("shadowdam"),
  damage_208: ofCaster("lightdam"),
  damage_209: ofCaster("defdefy"),
  damage_210: ofCaster("child_cap"),

  damage_212: ofLife("target", fullLife),
  damage_214: ofLife("target", leftLife),
  damage_216: ofLife("target", lostLife),
  damage_224: ofLife("caster", fullLife),
  damage_225: ofLife("caster", leftLife),
  damage_242: ofLife("caster", lostLife),

  // A blow for each harmful buff on the target, for each helpful one on the caster, and for each tick so far
  damage_243: shareOf((_buff, target, caster) => blowOf(caster) * countOfClass(target, BuffClass.Harmful)),
  damage_253: shareOf((_buff, _target, caster) => blowOf(caster) * countOfClass(caster, BuffClass.Helpful)),
  damage_254: shareOf((buff, _target, caster) => blowOf(caster) * (buff.exeCount + 1)),
} satisfies Record<`damage_${number}`, TickFormula>;

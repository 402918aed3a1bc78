import type { AttrKey } from "@/core/attributes/attributeKeys";
import { checkIncludeDamage, type DamageTypes } from "@/core/utils/damageTypes";
import type { BattleAvo } from "../records/BattleAvo";
import type { BattleData } from "../records/BattleData";
import { DamageCode } from "../records/DamageCode";
import { milli } from "./milli";

const MOST_DODGE = 0.3;
const MOST_BLOCK = 0.4;
const BASE_CRIT = 0.1;
const MOST_ADDED_CRIT = 0.5;
const BASE_SOURCE_CRIT = 0.05;
/** Keeps the first few points of a rating from winning a contest outright. */
const CONTEST_INERTIA = 200;

/** What fights beside the player and has a critical chance of its own. */
export type CritSource = "shikigami" | "blade" | "ride" | "fire" | "talisman" | "magicbody" | "comb" | "dharma";

/** A rating against its counter: from 0 towards 1, and about the same for any two units that are a match. */
function contest(rating: number, counter: number): number {
  return rating > 0 ? rating / (rating + Math.max(0, counter) + CONTEST_INERTIA) : 0;
}

function codeIf(fires: boolean, code: number): number {
  return fires ? code : DamageCode.None;
}

function sourceCrit(source: CritSource, code: number = DamageCode.Crit) {
  return (attacker: BattleData, _defender: BattleData, roll: number): number =>
    codeIf(roll < BASE_SOURCE_CRIT + attacker.total(`${source}_crit`) * milli, code);
}

/** A kind of hit whose chance is one attribute of the attacker. */
function byChance(chance: AttrKey, code: number) {
  return (attacker: BattleAvo, _defender: BattleAvo, roll: number): number =>
    codeIf(roll < attacker.attr.total(chance) * milli, code);
}

/** These codes share one place in the list, where two of them would merge into a third: the first to fire holds it. */
function inPlaceOfCrit(chance: AttrKey, code: number) {
  const check = byChance(chance, code);
  return (attacker: BattleAvo, defender: BattleAvo, roll: number, codeSoFar: number): number =>
    codeSoFar ? DamageCode.None : check(attacker, defender, roll);
}

const shikigamiCrit = sourceCrit("shikigami", DamageCode.ShikigamiCrit);
const seizesSoul = byChance("soul_chance", DamageCode.Soul);

/** What decides the kinds of a hit. Rolls are fractions, and a low roll succeeds. */
export const checks = {
  isInvincible(_attacker: BattleData, defender: BattleData): boolean {
    return defender.buffAttr.invincible_state > 0;
  },

  isDodge(attacker: BattleData, defender: BattleData, roll: number): boolean {
    return !defender.buffAttr.dizzy_state && roll < MOST_DODGE * contest(defender.t_dodge, 2 * attacker.t_hit);
  },

  isBlock({ attr: attacker }: BattleAvo, { attr: defender }: BattleAvo, roll: number): number {
    const chance = defender.buffAttr.dizzy_state ? 0 : MOST_BLOCK * contest(defender.t_block, attacker.t_hit);
    return codeIf(roll < chance, DamageCode.Block);
  },

  roleCrit(attacker: BattleData, defender: BattleData, roll: number): number {
    const added = MOST_ADDED_CRIT * contest(attacker.t_crit, defender.t_critresist + defender.t_def);
    return codeIf(roll < BASE_CRIT + added, DamageCode.Crit);
  },

  shikigamiCrit(_attackType: number, attacker: BattleData, defender: BattleData, roll: number): number {
    return shikigamiCrit(attacker, defender, roll);
  },
  bladeCrit: sourceCrit("blade"),
  rideCrit: sourceCrit("ride"),
  fireCrit: sourceCrit("fire"),
  talismanCrit: sourceCrit("talisman"),
  magicbodyCrit: sourceCrit("magicbody"),
  childCrit: sourceCrit("comb"),
  enlivenerCrit: sourceCrit("dharma"),

  isGodSlay: inPlaceOfCrit("godslay_chance", DamageCode.GodSlay),
  isWarGod: inPlaceOfCrit("wargod_chance", DamageCode.WarGod),
  isCudgel: inPlaceOfCrit("cudgel_chance", DamageCode.Cudgel),

  isZhit: byChance("ex_chance", DamageCode.Excellent),
  isHhit: byChance("lck_chance", DamageCode.Lucky),

  isHenshin(attacker: BattleAvo, _defender: BattleAvo): number {
    return codeIf(attacker.is_henshin, DamageCode.Henshin);
  },

  /** A blocked hit seizes no soul. */
  isSoul(attacker: BattleAvo, defender: BattleAvo, roll: number, codes: DamageTypes): number {
    if (checkIncludeDamage(codes, DamageCode.Block)) return DamageCode.None;
    return seizesSoul(attacker, defender, roll);
  },

  /** The life that the attacker steals. */
  suckBloodDamage(amount: number, { attr }: BattleAvo, _defender: BattleAvo, roll: number): number {
    return roll < attr.t_vampire_chance * milli ? Math.floor(amount * attr.t_vampire_rate * milli) : 0;
  },

  /** The damage that the defender's thorns return. */
  antiDamage(amount: number, _attacker: BattleAvo, { attr }: BattleAvo, roll: number): number {
    return roll < attr.t_thorns_chance * milli ? Math.floor(amount * attr.t_thorns_rate * milli) : 0;
  },
};

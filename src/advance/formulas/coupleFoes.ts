/*
 * Computes the attributes of the couples' dungeon foes from exponential curves in bands of levels.
 * Both foes share strengthAt; the small one takes a fraction of its result, and attack stays fixed
 * at every level.
 */
import { BattleAttr } from "@/battle/records/BattleAttr";

const FIRST_BAND = { from: 1, to: 25, hp: 640_000, other: 6600, growth: 1.295559 };
const LATER_BANDS = [
  { from: 26, to: 50, hp: 328_996_425, other: 3_392_776, growth: 1.028114 },
  { from: 51, to: 100, hp: 670_162_271, other: 6_911_048, growth: 1.047129 },
];
const BOSS_ATTACK = 3400;
const SMALL = { attack: 170, hpShare: 0.1, otherShare: 0.2 };

function strengthAt(level: number): { hp: number; other: number } {
  // Levels 1 to 25 match no later band and fall back to the first. The exponent counts from the
  // band's start, so level 26 has exactly the listed values.
  const { from, hp, other, growth } = LATER_BANDS.find((band) => level >= band.from && level <= band.to) ?? FIRST_BAND;
  const factor = growth ** (level - from);
  return { hp: hp * factor, other: other * factor };
}

function attrsWith(values: Partial<BattleAttr>): BattleAttr {
  return Object.assign(new BattleAttr(), values);
}

/** The boss of a level of the couples' dungeon. */
export function cpCopyBossAtt(level: number): BattleAttr {
  const { hp, other } = strengthAt(level);
  const value = Math.floor(other);
  return attrsWith({ atk: BOSS_ATTACK, hp: Math.floor(hp), hit: value, def: value, crit: value, dodge: value });
}

/**
 * Scales before rounding down: level 1 gives 64000 hp and 1320 hit and defence. Crit and dodge
 * keep the defaults of BattleAttr.
 */
export function cpCopySmallAtt(level: number): BattleAttr {
  const { hp, other } = strengthAt(level);
  const value = Math.floor(SMALL.otherShare * other);
  return attrsWith({ atk: SMALL.attack, hp: Math.floor(SMALL.hpShare * hp), hit: value, def: value });
}

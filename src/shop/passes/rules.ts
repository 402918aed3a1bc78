import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { sequence, sumOf } from "@/core/utils/lists";

export const PASS_HALL_SWITCH = 140;
export const WAR_BAND_PASS_SWITCH = 522;
/** The master type of the privilege rows that say from when on a pass is shown. */
export const PASS_PRIVILEGE = 57;
/** The master type of the packs whose purchase unlocks a pass. */
export const ACTIVATION_TYPE = 17;

export const PassType = {
  TurnUp: 2,
  Boss: 5,
  Login: 6,
  Chapter: 7,
  Honour: 11,
  Refining: 12,
  TurnUp2: 13,
  Chapter2: 14,
  Rebirth: 15,
  Power: 16,
  Draws: 17,
  Activeness: 18,
  Guild: 19,
  Chapter3: 20,
  WarBand: 21,
  Power2: 24,
  Jade: 25,
  /** The investments of the jewel bowl: two for newcomers, those that follow them, and the land god's. */
  FirstTickets: 8,
  RefiningTime: 9,
  LandGodTime: 10,
  Tickets: 22,
  TimeOnline: 23,
  DemonDisplay: 27,
} as const;

/** The task conditions that the tasks of passes ask for. */
export const PassTask = { Boss: 32801 } as const;

interface PassRule {
  /** The master type of its tiers. */
  mastype: number;
  switchId: number;
  /** The column that names the step of a tier, where the pass has steps. */
  stepBy?: "p4" | "sontype";
  /** The claims of its steps follow one another. */
  oneList?: true;
  /** It is shown even when everything is claimed: it will start afresh. */
  stays?: true;
}

const PASSES: Readonly<Record<number, PassRule>> = {
  2: { mastype: 18, switchId: 374, stepBy: "p4", oneList: true },
  5: { mastype: 21, switchId: 375 },
  6: { mastype: 22, switchId: 376 },
  7: { mastype: 25, switchId: 377, stepBy: "p4", oneList: true },
  8: { mastype: 64, switchId: 378 },
  9: { mastype: 65, switchId: 379 },
  10: { mastype: 66, switchId: 380 },
  11: { mastype: 75, switchId: 388, stepBy: "sontype", stays: true },
  12: { mastype: 76, switchId: 389, stepBy: "sontype", stays: true },
  13: { mastype: 80, switchId: 392 },
  14: { mastype: 81, switchId: 393 },
  15: { mastype: 88, switchId: 446 },
  16: { mastype: 92, switchId: 445, stepBy: "sontype", stays: true },
  17: { mastype: 101, switchId: 498, stepBy: "sontype", stays: true },
  18: { mastype: 102, switchId: 499, stepBy: "sontype", stays: true },
  19: { mastype: 104, switchId: 503, stepBy: "sontype", stays: true },
  20: { mastype: 106, switchId: 505 },
  21: { mastype: 107, switchId: WAR_BAND_PASS_SWITCH, stepBy: "sontype" },
  22: { mastype: 111, switchId: 531 },
  23: { mastype: 112, switchId: 532 },
  24: { mastype: 114, switchId: 543, stepBy: "sontype", stays: true },
  25: { mastype: 120, switchId: 201, stepBy: "sontype", stays: true },
  27: { mastype: 128, switchId: 602, stepBy: "sontype", stays: true },
};

export const PASS_TYPES: readonly number[] = Object.keys(PASSES).map(Number);

export const passRule = (type: number): PassRule | undefined => PASSES[type];

const packs = IndulgenceGiftCate.instance;

/** The tiers of a pass in one of its steps. */
export function tiersOf(type: number, step: number): GiftPackTemp[] {
  const { mastype = 0, stepBy } = passRule(type) ?? {};
  const rows = packs.getMasTypeTempByMas(mastype);
  return stepBy ? rows.filter((row) => Number(row[stepBy]) === step) : rows;
}

/** How many steps a pass has. */
export function stepCount(type: number): number {
  if (!passRule(type)?.stepBy) return 1;
  let count = 1;
  while (tiersOf(type, count + 1).length > 0) count++;
  return count;
}

/** How many tiers the claims of a pass have covered by the end of a step. */
export function tierCount(type: number, step: number): number {
  if (!passRule(type)?.oneList) return tiersOf(type, step).length;
  return sumOf(sequence(step, 1), (each) => tiersOf(type, each).length);
}

/** The pack that unlocks the better rewards: that of the step, or else the one for all steps. */
export function activationOf(type: number, step: number): GiftPackTemp | undefined {
  const rows = packs.getMasTypeTempByMas(ACTIVATION_TYPE).filter(({ p3 }) => p3 === type);
  return rows.find(({ p4 }) => Number(p4) === step) ?? rows[0];
}

export const targetOf = ({ value1 = 0 }: GiftPackTemp): number => value1;

/** What everybody gets for a tier, and what those get who have unlocked the pass. */
export function rewardsOf({ preview }: GiftPackTemp): { free: GoodsAmount[]; best: GoodsAmount[] } {
  const goods = previewGoods(preview);
  return { free: goods.slice(0, 1), best: goods.slice(1) };
}

const BITS = 8;

/** Whether a tier is claimed. Its place in the list of claims is its `value4`. */
export function isTierClaimed(claims: readonly number[], { value4: place = 0 }: GiftPackTemp): boolean {
  return (((claims[Math.floor(place / BITS)] ?? 0) >> (place % BITS)) & 1) === 1;
}

export function withTierClaimed(claims: readonly number[], { value4: place = 0 }: GiftPackTemp): number[] {
  const index = Math.floor(place / BITS);
  const all = sequence(Math.max(claims.length, index + 1)).map((at) => claims[at] ?? 0);
  all[index] = (all[index] ?? 0) | (1 << (place % BITS));
  return all;
}

export function claimedCount(claims: readonly number[]): number {
  return sumOf(claims, (byte) => sumOf(sequence(BITS), (bit) => (byte >> bit) & 1));
}

/** The pass that a tier belongs to. */
export const passOfTier = ({ mastype }: GiftPackTemp): number | undefined =>
  PASS_TYPES.find((type) => PASSES[type]?.mastype === mastype);

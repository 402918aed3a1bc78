/** The curves of the star-up systems. Client and sandbox both grow by them. */

import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { PHANTOM_CARDS, SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";

export const EXP_PER_ITEM = 10;
export const GRADES_PER_STEP = 10;
const POWER_PER_GOD_FORCE = 20;
/** From this level on a companion's slot takes several feedings to a level. */
export const FIRST_LONG_LEVEL = 20;
const PET_CARDS = 168;
const SOUL_BONES = 243;
const SOUL_BONE_SUITS = 244;
const SOUL_GUIDES = 253;
const SKGM_TREASURES = 360;
const FACE_MASK_CARDS = 379;
/** The card codes whose stars cost `modelUpStar`. */
const MODEL_CARDS = [149, 153, 156, 159, 170, 172, 174, 176, 194, 236, 240, 241, 242, 253, 346, SKGM_TREASURES];

// Stars

/** A family of star rates: 1 at the first star, and so much more for each further one. */
const ratesBy = (perStar: number) => (star: number) => 1 + perStar * Math.max(0, star - 1);

const LOWEST_LEGEND_QUALITY = 6;
const getSkgmRateByStar = ratesBy(0.6);

/** A legendary shikigami is worth half as much again with each quality that it has risen. */
export const getLegendQuaRate = (quality: number): number => 1 + 0.5 * Math.max(0, quality - LOWEST_LEGEND_QUALITY);

export const starRates = {
  getSkgmRateByStar,
  getSkgmRateByStar2: (star: number, quality: number) => getSkgmRateByStar(star) * getLegendQuaRate(quality),
  getRateByStar: ratesBy(0.5),
  getPetRateByStar: ratesBy(0.25),
  getSoulGuideRate: ratesBy(0.4),
  getSoulBonRate: ratesBy(0.2),
  getPhdRateByStar: ratesBy(0.75),
};

const RATES_BY_TYPE: Partial<Record<number, (star: number) => number>> = {
  [SHIKIGAMI_CARDS]: getSkgmRateByStar,
  [SKGM_TREASURES]: getSkgmRateByStar,
  [PET_CARDS]: starRates.getPetRateByStar,
  [FACE_MASK_CARDS]: starRates.getPetRateByStar,
  [SOUL_BONES]: starRates.getSoulBonRate,
  [SOUL_BONE_SUITS]: starRates.getSoulBonRate,
  [SOUL_GUIDES]: starRates.getSoulGuideRate,
  [PHANTOM_CARDS]: starRates.getPhdRateByStar,
};

export function getRate(cardType: number, star: number): number {
  return (RATES_BY_TYPE[cardType] ?? starRates.getRateByStar)(star);
}

/** The cards that the star after this one takes. */
export function modelUpStar(star: number): number {
  return 1 + Math.floor(star / 2);
}

/** The same for cards that come in pieces, `count` to the card. Those of a rare quality grow dearer more slowly. */
export function calculCostUpstar(star: number, count: number, quality = 0): number {
  const RARE = 6;
  return count * (1 + Math.floor(star / (quality >= RARE ? 3 : 2)));
}

export function calculFaceMaskCostUpstar(): number {
  return 1;
}

export function upStarNeed(cardType: number, star: number, count: number, quality?: number): number {
  if (MODEL_CARDS.includes(cardType)) return modelUpStar(star);
  return cardType === FACE_MASK_CARDS ? calculFaceMaskCostUpstar() : calculCostUpstar(star, count, quality);
}

export function getGodCap(godForce: number): number {
  return Math.round(godForce * POWER_PER_GOD_FORCE);
}

// Grade tracks

/** What a track takes to grow. */
export interface TrackCurve {
  /** The total exp at which a grade begins. */
  needExp(track: UpgradeTemp, grade: number): number;
  /** The items of one feeding at a grade. */
  addStageCost3(track: UpgradeTemp, grade: number): number;
}

/** The same exp for every grade, an item at a time. */
export const evenCurve = (expPerGrade: number): TrackCurve => ({
  needExp: (_track, grade) => expPerGrade * grade,
  addStageCost3: () => 1,
});

function addStageCost3(_track: UpgradeTemp, grade: number): number {
  return 1 + Math.floor(grade / 5);
}

/** Each step takes one more feeding to the grade than the last. */
function needExp(track: UpgradeTemp, grade: number): number {
  let total = 0;
  for (let passed = 0; passed < grade; passed++) {
    const feedings = 3 + Math.floor(passed / GRADES_PER_STEP);
    total += feedings * addStageCost3(track, passed) * EXP_PER_ITEM;
  }
  return total;
}

const expExchangeGodSoul = (exp: number): number => Math.ceil(exp / EXP_PER_ITEM);

/** How much of its attribute record a track gives at a grade, in per mille. */
function attrAdd(_track: UpgradeTemp, grade: number, factor = 1): number {
  return factor * grade * (PER_MILLE + 20 * Math.max(0, grade - 1));
}

/** The attributes of a track. Exp within a grade earns its share of the next. */
function calcAttr(track: UpgradeTemp, grade: number, exp: number, curve: TrackCurve = gradeCurves): MaybeAttrs {
  const [from, to] = [curve.needExp(track, grade), curve.needExp(track, grade + 1)];
  const share = grade >= track.maxgrade ? 0 : clamp((exp - from) / (to - from), 0, 1);
  const rate = attrAdd(track, grade) + share * (attrAdd(track, grade + 1) - attrAdd(track, grade));
  return track.attrid === undefined ? undefined : AttributeUtil.getAttrTempByAttrId(track.attrid + 1, rate / PER_MILLE);
}

export const gradeCurves = {
  needExp,
  attrAdd,
  calcAttr,
  addStageCost3,
  /** The same for the track of a single card. */
  addStageCost: addStageCost3,
  /** The items that a grade of a soul skill takes. */
  addStageCost2: (_row: UpgradeTemp, grade: number): number => 2 * Math.max(1, grade),
  /** The attribute rate of a couple or soul row at a grade, in per mille. */
  calCpAttr: (row: UpgradeTemp, grade: number): number => attrAdd(row, grade),
  /** The items that a grade of a new god-suit part takes. */
  calNGodSuitUgCost: (_row: UpgradeTemp, grade: number): number => 2 * grade,
  /** The items that are worth this exp. */
  expExchangeGodSoul,
  /** The items of one feeding of a companion's slot. The early levels take a single one each. */
  addStageCost_skgm(slot: UpgradeTemp, grade: number): number {
    if (grade + 1 >= FIRST_LONG_LEVEL) return addStageCost3(slot, grade);
    return expExchangeGodSoul(needExp(slot, grade + 1) - needExp(slot, grade));
  },
  /** What the player must hold for the dot on a companion's slot: from the long levels on, a whole level. */
  dottedStock(slot: UpgradeTemp, level: number): number {
    if (level < FIRST_LONG_LEVEL) return gradeCurves.addStageCost_skgm(slot, level - 1);
    return expExchangeGodSoul(needExp(slot, level + 1) - needExp(slot, level));
  },
  /** The items by which a formation breaks through from a step. */
  calZhenfaBreakCost: (_row: UpgradeTemp, step: number): number => 5 * (step + 1),
  getGradeLimitByStar: (star: number): number => star * 2 * GRADES_PER_STEP,
};

/** Ten grades make a step: grade 10 ends step 1, and grade 11 begins step 2. */
export function stepOf(track: UpgradeTemp, grade: number): number {
  return Math.min(Math.floor(track.maxgrade / GRADES_PER_STEP), Math.ceil(grade / GRADES_PER_STEP));
}

export function starWithinStep(grade: number): number {
  return grade === 0 ? 0 : grade % GRADES_PER_STEP || GRADES_PER_STEP;
}

/** The grade that a total of exp amounts to. */
export function gradeAtExp(track: UpgradeTemp, exp: number, curve: TrackCurve = gradeCurves): number {
  let grade = 0;
  while (grade < track.maxgrade && exp >= curve.needExp(track, grade + 1)) grade++;
  return grade;
}

export const cardFormulas = { modelUpStar, calculCostUpstar, calculFaceMaskCostUpstar, getGodCap };

import { isHarmony } from "../protocol";
import { STARS_PER_STEP } from "./fairies";

const EXP_PER_STAR = 10;
const HARMONY_RATE = 2;
/** Each further star adds this share of the first one's attributes. */
const ATTRS_PER_STAR = 0.6;
const GOD_FORCE_PER_STEP = 30;

/** All exp that a fairy needs for a star. With her first star she is gained, so that one takes none. */
function getFindFariyExp(star: number, fairy: number): number {
  const raised = Math.max(0, star - 1);
  const fullSteps = Math.floor(raised / STARS_PER_STEP);
  const rest = raised - fullSteps * STARS_PER_STEP;
  // A star of the n-th step takes n times as much as one of the first.
  const units = (STARS_PER_STEP * fullSteps * (fullSteps + 1)) / 2 + rest * (fullSteps + 1);
  return units * EXP_PER_STAR * (isHarmony(fairy) ? HARMONY_RATE : 1);
}

export const fairyFormulas = {
  getFindFariyExp,
  /** A fairy's attribute at a star. */
  getFindFairyUpAttr: (value: number, star: number, _fairy?: number): number =>
    Math.floor(value * (1 + ATTRS_PER_STAR * Math.max(0, star - 1))),
  getFindFairyGodAttr: (step: number, fairy: number): number =>
    Math.max(0, step - 1) * GOD_FORCE_PER_STEP * (isHarmony(fairy) ? HARMONY_RATE : 1),
};

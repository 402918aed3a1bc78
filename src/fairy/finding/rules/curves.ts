import { isHarmony } from "../protocol";

/** The stars of a step, which is also a quality. */
const STARS_PER_STEP = 10;
/** What a star of the first step takes. One of the n-th takes n times as much. */
const EXP_PER_STAR = 30;
const HARMONY_RATE = 2;
/** Each further star adds this share of the first one's attributes. */
const ATTRS_PER_STAR = 0.5;
const GOD_FORCE_PER_STEP = 20;

/** 0 before the first star. */
export const stepOf = (star: number): number => Math.ceil(star / STARS_PER_STEP);

const rateOf = (fairy: number): number => (isHarmony(fairy) ? HARMONY_RATE : 1);

export const fairyFormulas = {
  /** All exp that a fairy needs for a star. She is gained with the first. */
  getFindFariyExp(star: number, fairy: number): number {
    const raised = Math.max(0, star - 1);
    const full = Math.floor(raised / STARS_PER_STEP);
    const units = (STARS_PER_STEP * full * (full + 1)) / 2 + (raised % STARS_PER_STEP) * (full + 1);
    return units * EXP_PER_STAR * rateOf(fairy);
  },
  /** An attribute of a fairy at a star. */
  getFindFairyUpAttr: (value: number, star: number, _fairy?: number): number =>
    Math.floor(value * (1 + ATTRS_PER_STAR * Math.max(0, star - 1))),
  /** The god force of a fairy's step. */
  getFindFairyGodAttr: (step: number, fairy: number): number =>
    Math.max(0, step - 1) * GOD_FORCE_PER_STEP * rateOf(fairy),
};

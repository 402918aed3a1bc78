import { UpgradeAttrSonType } from "../attributes/UpgradeAttrSonType";
import type { UpgradeTemp } from "../config/rows";
import { UpgradeTempCate } from "../config/UpgradeTempCate";

/** Where the upgrade table holds the steps of rebirth. */
export const REBIRTH_TRACK = { masType: 51, sonType: UpgradeAttrSonType.TYPE_1 } as const;

/** Rebirth steps above this belong to the second series, which is numbered from 1 again. */
export const FIRST_SERIES_STEPS = 27;

/** The stages above this are peak stages, counted from 1 again. */
export const ORDINARY_STAGES = 9;

const STEPS_PER_GRADE = 3;

export const rebirthRow = (step: number): UpgradeTemp | undefined =>
  UpgradeTempCate.getTempByParams(REBIRTH_TRACK.masType, REBIRTH_TRACK.sonType, step);

export const topRebirth = (): number => rebirthRow(1)?.maxgrade ?? 0;
/** A stored step may lie above a table that has shrunk. */
export const shownRebirth = (step: number): number => Math.min(step, topRebirth());

/** The rebirth grade of a step: three steps to a grade in the first series, and one in the second. */
export function getRevolveLifeGrade(step: number): number {
  const inFirstSeries = Math.min(step, FIRST_SERIES_STEPS);
  return Math.ceil(inFirstSeries / STEPS_PER_GRADE) + step - inFirstSeries;
}

/** Which of its grade's steps a step of the first series is, counted from 1. */
export const placeInGrade = (step: number): number => ((step - 1) % STEPS_PER_GRADE) + 1;

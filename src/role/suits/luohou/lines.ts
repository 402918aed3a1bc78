import { SuitSwitch } from "../protocol";

/** The lines of the new god suit. The third has a screen of its own. */
export const Line = { Luohou: 1, Jidu: 2, Harmony: 3 } as const;
export type Line = (typeof Line)[keyof typeof Line];

export const LINES = Object.values(Line);

export const LINE_SWITCHES: Readonly<Record<Line, number>> = {
  [Line.Luohou]: SuitSwitch.Luohou,
  [Line.Jidu]: SuitSwitch.Jidu,
  [Line.Harmony]: SuitSwitch.Harmony,
};

export const TOP_STAR = 5;

/** The star that the screens show for a piece's grade; 0 for a grade that has none. */
export const getGoodsStarByGrade = (grade: number): number => (grade <= TOP_STAR ? grade : 0);

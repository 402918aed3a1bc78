import { WORN_NEW_GOD_SUIT_BAGS } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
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

/** Where each line is worn, and its parts. The suit rows repeat this, for the screens. */
export const LINE_WEAR = {
  [Line.Luohou]: { bag: WORN_NEW_GOD_SUIT_BAGS[0], sonTypes: GoodsSonTypeArray.LUOHOU_EQUIP_TYPE_ARRAY },
  [Line.Jidu]: { bag: WORN_NEW_GOD_SUIT_BAGS[1], sonTypes: GoodsSonTypeArray.JIDU_EQUIP_TYPE_ARRAY },
  [Line.Harmony]: { bag: WORN_NEW_GOD_SUIT_BAGS[2], sonTypes: GoodsSonTypeArray.HM_EQUIP_TYPE_ARRAY },
} as const;

export const TOP_STAR = 5;

/** The star that the screens show for a piece's grade; 0 for a grade that has none. */
export const getGoodsStarByGrade = (grade: number): number => (grade <= TOP_STAR ? grade : 0);

/** A line's target packs follow those of the god suit. */
export const packLineOf = (line: Line): number => 5 + line;

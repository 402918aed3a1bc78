/*
 * Builds the suit section of a piece's tip, once for the step families and once for the new god
 * suit. Both give a column of two sections, first the progress with the parts, then the name with
 * the gains. Both give undefined where the line has no row, so callers must be ready for no block
 * at all.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { sequence } from "@/core/utils/lists";
import { column, type DisplayObject, list, tileList } from "@/engine";
import { EquipAttrItem } from "@/items/tips/rows/EquipAttrItem";
import { tipSection, tipTitle } from "@/items/tips/tipPieces";
import { caption, spacing } from "@/widgets/theme";
import type { SuitLine } from "../luohou/SuitLine";
import { collectionOf } from "../luohou/views/collectionOf";
import { LuohouEquipProItem } from "../luohou/views/LuohouEquipProItem";
import type { StepSuit } from "../steps/StepSuit";
import { lineTexts } from "../steps/views/lineTexts";

const ATTRIBUTE_BONUS = 1;

/** What a piece's tip tells of its line: which parts are worn, its grade, and what it gives. */
export function stepSuitBlock(suit: StepSuit, { sonType }: GoodsInfo): DisplayObject | undefined {
  // The piece's sonType is passed as the part, from which lineTexts finds the line.
  const line = lineTexts(suit, sonType);
  if (!line) return undefined;
  return column(
    { gap: spacing.md },
    tipSection(tipTitle().set({ richText: line.progress }), caption({ richText: line.members, lineSpacing: 4 })),
    tipSection(tipTitle().set({ text: line.name }), caption({ richText: line.gift })),
  );
}

/** The same of the new god suit, with what each grade of its suit skill adds. */
export function suitLineBlock(suit: SuitLine): DisplayObject | undefined {
  const { suitRow, skillGrade, topSkillGrade } = suit;
  if (!suitRow) return undefined;
  const { title, members } = collectionOf(suit);
  const partList = tileList({ renderer: LuohouEquipProItem, columns: 2, lineGap: 2 });
  const bonusList = list({ renderer: EquipAttrItem, gap: 6 });
  partList.items = members;
  // One row for every grade up to the top, reached or not. Each row carries the same skillGrade
  // beside its own grade in val, so the two can be compared.
  bonusList.items = sequence(topSkillGrade, 1).map((grade) => {
    // Ids follow the base by grade: attrid 700 and grade 2 give 702. A missing attrid counts as 0.
    const id = (suitRow.attrid ?? 0) + grade;
    return { id, type: ATTRIBUTE_BONUS, grade: skillGrade, val: grade, index: grade };
  });
  return column(
    { gap: spacing.md },
    tipSection(tipTitle().set({ richText: title }), partList),
    tipSection(tipTitle().set({ text: suitRow.name ?? "" }), bonusList),
  );
}

/*
 * Lays out a schedule row: the time, then two equally wide columns, which start empty and are
 * filled by the item.
 */
import { column, skin } from "@/engine";
import { heading, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";

export const TIME_WIDTH = 90;
/**
 * Also the width of each button in a column, so the two stay in line.
 */
export const DAY_WIDTH = 176;

export const modelTimeItemSkin = skin("ModelTimeItem", () => {
  const timeLab = heading({ ...ONE_LINE, width: TIME_WIDTH });
  const leftGroup = column({ width: DAY_WIDTH, gap: spacing.sm });
  const rightGroup = column({ width: DAY_WIDTH, gap: spacing.sm });
  const mainGroup = rowPlate(timeLab, leftGroup, rightGroup);
  return { root: mainGroup, parts: { mainGroup, timeLab, leftGroup, rightGroup } };
});

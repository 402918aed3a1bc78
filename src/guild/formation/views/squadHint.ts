import type { DisplayObject } from "@/engine";
import { caption, colors, glassPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { SQUADS } from "../stands";
import { COLUMN } from "./FamilyWarItem";

const MARGIN = 8;
const STEP = COLUMN.width + spacing.sm;

/** Lies over the squad in which the player waits for a place. A tap is to show how many are before him. */
export const squadHint = (textKey: string) =>
  glassPanel(
    { padding: [2, 8], visible: false, includeInLayout: false, y: -14, touchThrough: false },
    caption(textKey, { ...ONE_LINE, textColor: colors.warning }),
  );

/** Where it lies over the row of squads. It is wider than one, and must not leave the screen. */
export const squadHintX = (squad: number, { width }: DisplayObject): number =>
  Math.min(STEP * (squad - 1) + MARGIN, STEP * SQUADS.length - spacing.sm - width);

/** Pure: the content build draws the pictures and effects under these names. */

import { iconPath } from "@/core/resources/iconPath";
import { sceneryName } from "@/widgets/frame/sceneryName";

export const suitPicture = (name: string): string => `godsuit_json.${name}_png`;

/** Files of their own: a page shows one, and all nine on the sheet would slow its opening. */
export const suitFigureUrl = iconPath("suit/figure");

/** By the line of the new god suit, or the key of a step family. */
export const suitScenery = (suit: number | string): string => sceneryName(`suit_${suit}`);

/** The figure in the middle of a step family's page: as it is stepped up, and as it is cast. */
export const SuitFigure = {
  SHENZHUANG_FIGURE1: "god_step",
  SHENZHUANG_FIGURE2: "god_cast",
  SHENZHUANG_FIGURE3: "qisha_step",
  SHENZHUANG_FIGURE4: "qisha_cast",
  SHENZHUANG_FIGURE5: "pojun_step",
  SHENZHUANG_FIGURE6: "pojun_cast",
} as const;

// The pictures of a line of the new god suit.
export const lineFigure = (line: number): string => `line_${line}`;
export const skillIcon = (line: number): string => `skill_${line}`;
export const fetterIcon = (line: number): string => `fetter_${line}`;

export const SuitEffect = {
  /** The light behind the parts of a line that has a suit grade, and of one that is cast throughout. */
  SHENZHUANG_XIANTIAO1: "shenzhuang_line_1",
  SHENZHUANG_XIANTIAO2: "shenzhuang_line_2",
} as const;

/** Pure: the content build draws the pictures and effects under these names. */

import { iconPath } from "@/core/resources/iconPath";
import { sceneryName } from "@/widgets/frame/sceneryName";

export const suitPicture = (name: string): string => `godsuit_json.${name}_png`;

/** By the line of the new god suit, or the key of a step family. */
export const suitScenery = (suit: number | string): string => sceneryName(`suit_${suit}`);

/** The model in the middle of a step family's page: as it is stepped up, and as it is cast. */
export const SuitFigure = {
  SHENZHUANG_FIGURE1: "suit_god_step",
  SHENZHUANG_FIGURE2: "suit_god_cast",
  SHENZHUANG_FIGURE3: "suit_qisha_step",
  SHENZHUANG_FIGURE4: "suit_qisha_cast",
  SHENZHUANG_FIGURE5: "suit_pojun_step",
  SHENZHUANG_FIGURE6: "suit_pojun_cast",
} as const;

// The model and the pictures of a line of the new god suit.
export const lineFigure = (line: number): string => `suit_line_${line}`;
/** A file of its own, as the tips of skills show it too. */
export const skillIcon = iconPath("suitskill");
export const fetterIcon = (line: number): string => `fetter_${line}`;

export const SuitEffect = {
  /** The light behind the parts of a line that has a suit grade, and of one that is cast throughout. */
  SHENZHUANG_XIANTIAO1: "shenzhuang_line_1",
  SHENZHUANG_XIANTIAO2: "shenzhuang_line_2",
} as const;

/** A column of parts is about as tall on the smallest screen; on others the light is stretched. */
export const BEAM_HEIGHT = 480;

import { sumOf } from "../utils/lists";
import type { IconKey } from "./iconPath";

/** One sheet would reach the GPU in a single long step. */
const SHEETS = 4;

/** The sheet that holds the picture of a main screen's button. */
export const barIconSheet = (key: IconKey): string =>
  `bar_icons_${sumOf([...String(key)], (letter) => letter.charCodeAt(0)) % SHEETS}`;

export const barIconFrame = (key: IconKey): string => `bar_${key}`;

export const getTopToolsBtnIcon = (key: IconKey): string => `${barIconSheet(key)}_json.${barIconFrame(key)}_png`;

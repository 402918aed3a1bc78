import type { IconKey } from "./iconPath";

/** The pictures of the main screen's buttons share one sheet, so that a full screen of them draws in one go. */
export const BAR_ICON_SHEET = "bar_icons";

export const barIconFrame = (key: IconKey): string => `bar_${key}`;

export const getTopToolsBtnIcon = (key: IconKey): string => `${BAR_ICON_SHEET}_json.${barIconFrame(key)}_png`;

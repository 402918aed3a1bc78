import { iconPath } from "@/core/resources/iconPath";

/** The picture behind a mode's row, by `RoadMode`. */
export const modePicture = iconPath("fairyroad/mode");

export const MODE_BANNER = { width: 500, height: 116 } as const;

import { iconPath } from "@/core/resources/iconPath";

export const achievementArt = {
  /** "small" and "big". */
  box: iconPath("planesachv/box"),
  /** Under a box: "gray" until it is taken, and "light" from then on. */
  ground: iconPath("planesachv/ground"),
  /** "path": the dots from one box to the next; "cloud": what covers a page as it turns. */
  track: iconPath("planesachv/track"),
};

export const BOX_SIDE = 84;
export const PATH_LENGTH = 100;

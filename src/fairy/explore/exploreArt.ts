import { iconPath } from "@/core/resources/iconPath";

export const LAND = { width: 500, height: 136 } as const;

export const exploreArt = {
  /** A place, by its number. Its right edge goes on with its own mirror image. */
  land: iconPath<[place: number]>("explore/land"),
};

import { iconPath } from "@/core/resources/iconPath";

export const LAND = { width: 500, height: 136 } as const;

export const exploreArt = {
  /** A place, by its number, or any of them as it flies past. Its right edge goes on with its own mirror image. */
  land: iconPath<[place: number | "speed"]>("explore/land"),
};

import { iconPath } from "@/core/resources/iconPath";
import { tabIconPath } from "@/core/resources/tabIconPath";

/** The picture of a discipline, by son type. */
export const collegeCardIcon = iconPath("guild_college");

/** The picture of a school's tab, from 1. */
export const collegeTabIcon = tabIconPath<number>("guild_college/tab");

/** The ball of a position, from 1 to 6. */
export const collegeBall = (page: "element" | "star", position: number): string =>
  `familycollege_json.${page}_${position}_png`;

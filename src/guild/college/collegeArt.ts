import { iconPath } from "@/core/resources/iconPath";

/** The picture of a discipline, by son type. */
export const collegeCardIcon = iconPath("guild_college");

/** The picture of a school's tab, from 1. */
export const collegeTabIcon = (school: number, selected = true): string =>
  `icons/guild_college/tab_${school}${selected ? "" : "_off"}.png`;

/** The ball of a position, from 1 to 6. */
export const collegeBall = (page: "element" | "star", position: number): string =>
  `familycollege_json.${page}_${position}_png`;

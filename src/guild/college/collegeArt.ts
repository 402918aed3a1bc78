import { iconPath } from "@/core/resources/iconPath";

/** The picture of a discipline, by son type. */
export const collegeCardIcon = iconPath("guild_college");

/** The ball of a position, from 1 to 6. */
export const collegeBall = (page: "element" | "star", position: number): string =>
  `familycollege_json.${page}_${position}_png`;

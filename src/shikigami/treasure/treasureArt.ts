import { iconPath } from "@/core/resources/iconPath";

/** By the icon of a treasure's row. */
export const treasureIcons = {
  card: iconPath("skgm_treasure/card"),
  skill: iconPath("skgm_treasure/skill"),
};

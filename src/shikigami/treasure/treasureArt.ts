import { iconPath } from "@/core/resources/iconPath";

/** By the icon of a treasure's row. */
export const getTreasureCard = iconPath("skgm_treasure");

/*
 * Builds the icon lookups for affixes and card types.
 */
import { iconPath } from "@/core/resources/iconPath";

export const randomCardArt = {
  getRandomAttrIcon: iconPath("random_affix"),
  getRandomTypeIcon: iconPath("random_type"),
};

import { iconPath } from "@/core/resources/iconPath";

export const inheritIcons = {
  getSkgmCCTopIcon: iconPath("inheritance/tab"),
  getSkgmCCSkillIcon: iconPath("inheritance/part"),
};

/** A picture of the inheritance's own sheet. */
export const inheritArt = (name: string): string => `skgminherited_json.skgm_cc_${name}_png`;

/** Behind the companions of the highest quality, and behind all others. */
export const ancestralHalls = { silver: "skgm_cc_bg_2_jpg", gold: "skgm_cc_bg_jpg" };

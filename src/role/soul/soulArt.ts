import { iconPath } from "@/core/resources/iconPath";

export const soulIcons = {
  /** The face of a soul in its list, by soul number. */
  getSoulBg: iconPath("soul/bg"),
  getSoulSkillIcon: iconPath("soul/skill"),
  getSoulBodyIcon: iconPath("soul/body"),
  /** The card of a bone suit. */
  getSoulCardIcon: iconPath("soul/suit"),
  /** A single bone, large. */
  getSoulBonePicture: iconPath("soul/bone"),
  getSoulGuideCard: iconPath("card/soulguide"),
  /** What a guide card is of, large. */
  getSoulGuidePicture: iconPath("soul/guide"),
};

/** The model of a soul, by its entry of SOULLINK_AVATAR. */
export const soulModel = (entry: number): string => `soul_${entry}`;

/** A picture of the soul's sheet. */
export const soulArt = (name: string): string => `soul_json.soul_${name}_png`;

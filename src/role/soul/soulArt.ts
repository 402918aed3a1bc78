import { iconPath } from "@/core/resources/iconPath";

export const soulIcons = {
  /** The face of a soul in its list, by soul number. */
  getSoulBg: iconPath("soul/bg"),
  /** By an entry of SOULLINK_AVATAR. */
  getSoulFigure: iconPath("soul/figure"),
  getSoulSkillIcon: iconPath("soul/skill"),
  getSoulBodyIcon: iconPath("soul/body"),
  getSoulBodyFigure: iconPath("soul/bodyfigure"),
  /** The card of a bone suit. */
  getSoulCardIcon: iconPath("soul/suit"),
  getSoulBoneFigure: iconPath("soul/suitfigure"),
  /** A single bone, large. */
  getSoulBonePicture: iconPath("soul/bone"),
  getSoulGuideCard: iconPath("card/soulguide"),
};

/** A picture of the soul's sheet. */
export const soulArt = (name: string): string => `soul_json.soul_${name}_png`;

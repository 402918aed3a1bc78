import { iconPath } from "@/core/resources/iconPath";

export const royalSoulIcons = {
  /** The picture of a royal skill, by its son type. */
  getShikigamiRsSkill: iconPath("royalsoul/skill"),
  /** The smaller one of its tip, by its icon. */
  getShikigamiRsTips: iconPath("royalsoul/tips"),
};

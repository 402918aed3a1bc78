import { iconPath } from "@/core/resources/iconPath";

export const royalSoulIcons = {
  /** The picture of a royal skill, by its son type. */
  getShikigamiRsSkill: iconPath("royalsoul/skill"),
  /** The smaller one of its tip, by its icon. */
  getShikigamiRsTips: iconPath("royalsoul/tips"),
  /** The signs of a slot's element, in a circle. */
  getElementRing: iconPath("royalsoul/ring"),
};

/** They turn between a skill and its parts. */
export const ELEMENT_RING = 200;

// Pure: the content build draws the pictures under these names.
import { iconPath } from "@/core/resources/iconPath";

/** The class of a secret art. */
export const getMiShuJobIcon = iconPath("skills/class");
/** The card of a secret art. */
export const getMiShuCard = iconPath("skills/secret");
/** The attribute that a secret art is about. */
export const getSealedboosSkillAttrIcon = iconPath("skills/attribute");

export const MiShuEffect = {
  /** The light that a secret art stands in. */
  UI_MISHU_BG: "ui_mishu_bg",
  /** Behind its name. */
  UI_MISHU_NAME_BG: "ui_mishu_name_bg",
} as const;

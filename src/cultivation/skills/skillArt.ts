// Pure: the content build draws the pictures under these names.
import { iconPath } from "@/core/resources/iconPath";

/** The class of a secret art. */
export const getMiShuJobIcon = iconPath("skills/class");
/** The attribute that a secret art is about. */
export const getSealedboosSkillAttrIcon = iconPath("skills/attribute");

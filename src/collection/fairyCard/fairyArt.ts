import { iconPath } from "@/core/resources/iconPath";

/** The picture of a fairy card, by its son type. */
export const fairyCardPicture = iconPath("fairy/card");

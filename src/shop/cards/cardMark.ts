import { iconPath } from "@/core/resources/iconPath";

/** The small mark of a privilege card, for those who show which ones somebody has. */
export const cardMark = iconPath<[type: number]>("shop/privilege");

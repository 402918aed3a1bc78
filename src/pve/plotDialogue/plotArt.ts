import { iconPath } from "@/core/resources/iconPath";

/** An emoticon that a character sends. */
export const getAthenaEmojiIcon = iconPath("plot/emoji");

/*
 * Gives the icon path for a dan, by its number.
 */
import { iconPath } from "@/core/resources/iconPath";

export const danArt = {
  getLevelBattle: iconPath<[dan: number]>("pvp/dan"),
};

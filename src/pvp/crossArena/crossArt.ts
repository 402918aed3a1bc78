/*
 * Makes the icon path for a stage number, under pvp/cross.
 */
import { iconPath } from "@/core/resources/iconPath";

export const crossArt = {
  getCrossarenaStepIcon: iconPath<[stage: number]>("pvp/cross"),
};

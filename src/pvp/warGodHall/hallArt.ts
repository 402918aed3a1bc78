/*
 * Chooses pictures by hall, with a separate set for each, both for positions and for steps.
 */
import { iconPath } from "@/core/resources/iconPath";
import { Hall } from "./protocol";

const getZhanshenIcon = iconPath<[position: number]>("pvp/warGod");
const getFengshenIcon = iconPath<[position: number]>("pvp/warGodCross");

export const hallArt = {
  /** The name of a position. */
  name: (hall: Hall, position: number): string => (hall === Hall.Own ? getZhanshenIcon : getFengshenIcon)(position),
  // Takes a step from `stepOf`, not a position: position 1 of the own hall is step 2.
  step: (hall: Hall, step: number): string =>
    `zhanshenhall_json.${hall === Hall.Own ? "zhans" : "fengs"}_s_icon${step}_png`,
};

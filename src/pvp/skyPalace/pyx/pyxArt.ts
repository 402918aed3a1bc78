/*
 * Turns a row's icon number into the picture to show.
 */
import { iconPath } from "@/core/resources/iconPath";

export const pyxArt = {
  suit: iconPath("pvp/pyx"),
  part: iconPath("pvp/pyx_part"),
  skill: iconPath("pvp/pyx_skill"),
};

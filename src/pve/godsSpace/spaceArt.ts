import { iconPath } from "@/core/resources/iconPath";

export const spaceArt = {
  /** By its place in the area: the realm that a camp guards. */
  camp: iconPath("godsspace/camp"),
  /** By area: the jar in which the output gathers. */
  output: iconPath("godsspace/output"),
};

export const CAMP_SIZE = 150;

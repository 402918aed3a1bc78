import { iconPath } from "@/core/resources/iconPath";

/** The pictures of the plane. */
export const planeArt = {
  /** By area: its isle. */
  area: iconPath("godsplane/area"),
  /** By `OlympusMode`: the temple of a mode. */
  mode: iconPath("godsplane/mode"),
};

export const TEMPLE_SIZE = 132;

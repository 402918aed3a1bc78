/*
 * Gathers the picture paths of the hub and its souls, and the size of a banner.
 */
import { iconPath } from "@/core/resources/iconPath";

export const trumpArt = {
  /** By the hub's place. */
  scene: iconPath("trump/scene"),
  emblem: iconPath("trump/emblem"),
  soulCard: iconPath("trump/soul"),
  soulPart: iconPath("trump/part"),
};

export const BANNER = { width: 500, height: 160 } as const;

import { iconPath } from "@/core/resources/iconPath";

/** The pictures of the road. */
export const roadArt = {
  /** By `RoadMode`: what stands above a mode's row. */
  mode: iconPath("fairyroad/mode"),
  /** By the road that the player has joined. */
  emblem: iconPath("fairyroad/road"),
  button: iconPath("fairyroad/button"),
  /** A body skill, the card and the emblem of its group, and the mark of what it raises. */
  skill: iconPath("fairyroad/skill"),
  group: iconPath("fairyroad/group"),
  groupEmblem: iconPath("fairyroad/emblem"),
  mark: iconPath("fairyroad/mark"),
  links: iconPath("fairyroad/links")("tree"),
  /** A magic slot, by the quality of what it holds; 0 for an empty one. */
  magic: iconPath("fairyroad/magic"),
};

export const MODE_BANNER = { width: 500, height: 116 } as const;

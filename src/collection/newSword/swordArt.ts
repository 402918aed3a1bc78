import { iconPath } from "@/core/resources/iconPath";

/** The pictures of the sword pages. */
export const swordArt = {
  /** What a grade unlocks. */
  upPart: iconPath("sword/up_part"),
  /** The lettering of its name. */
  name: iconPath("sword/name"),
  /** The seal of the element that its skill brings along. */
  skillAttr: iconPath("sword/element"),
  /** The vessel in which a sword is tempered. */
  ball: "sword_json.sword_ball_png",
  /** Behind a sword, by its quality. */
  scene: (quality: number): string => `ns_bg_${quality <= 7 ? 4 : quality === 8 ? 5 : 1}_jpg`,
};

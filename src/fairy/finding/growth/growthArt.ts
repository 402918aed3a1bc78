// Pure: the content build draws the pictures under these names.
import { type IconKey, iconPath } from "@/core/resources/iconPath";

export const growthIcons = {
  getFindDrgonName: iconPath<[icon: IconKey]>("fairy/dragon/name"),
  getFindDrgonBg: iconPath<[icon: IconKey]>("fairy/dragon"),
  getFindDrgonCard: iconPath<[icon: IconKey]>("fairy/dragon/card"),
  getFindTenBodyName: iconPath<[icon: IconKey]>("fairy/body/name"),
  getFindTenBodyBg: iconPath<[icon: IconKey]>("fairy/body"),
  getFindTenBodyCard: iconPath<[icon: IconKey]>("fairy/body/card"),
  getFindTenBodySkill: iconPath<[icon: IconKey]>("fairy/body/skill"),
  getFindFiveRayName: iconPath<[ray: number]>("fairy/ray/name"),
  getFindFiveRayBg: iconPath<[ray: number]>("fairy/ray"),
  getFindGodWareName: iconPath<[icon: IconKey]>("fairy/ware/name"),
  getFindGodWareSkill: iconPath<[ware: number]>("fairy/ware/skill"),
  /** The ball of a microcosm, and of the big one. */
  getMicroCosmBall: iconPath<[track: number, cosm: number]>("fairy/cosm"),
};

/** A frame of the sheet that the pages of the fairies share. */
export const fairyFrame = (name: string): string => `findfairy_json.${name}_png`;

/** The wheel behind the god rules. */
export const ruleWheelIcon = iconPath("fairy")("ruleWheel");

/** The stars behind the ring of microcosms, and the glow of the big one. */
export const CosmEffect = { stars: "ff_mc_star", bigBall: "ff_mc_big_ball" } as const;

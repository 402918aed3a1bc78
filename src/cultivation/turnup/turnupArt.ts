// Pure: the content build draws the pictures under these names.
import { FIRST_SERIES_STEPS } from "@/core/player/rebirth";
import { iconPath } from "@/core/resources/iconPath";

/** A frame of the sheet that the hub's pages share. */
export const turnupPicture = (name: string): string => `turnup_json.turnup_${name}_png`;
export const housePicture = (name: string): string => `turnuphouse_json.thouse_${name}_png`;
export const rootPicture = (name: string): string => `linggen_json.lg_${name}_png`;

/** The skeletal figures: a mortal, a cultivator, an immortal and a god. The player's sex completes the name. */
export const REBIRTH_FIGURES = ["rebirth_mortal_", "rebirth_adept_", "rebirth_immortal_", "rebirth_god_"] as const;
const IMMORTAL_FROM = 13;

export function rebirthFigure(grade: number): string {
  const [mortal, adept, immortal, god] = REBIRTH_FIGURES;
  if (grade === 0) return mortal;
  if (grade < IMMORTAL_FROM) return adept;
  return grade <= FIRST_SERIES_STEPS ? immortal : god;
}

/** The plates that play at the first rebirth, and at the first into the peak. */
export const RebirthPlate = { Reborn: "reborn", Ascended: "ascended" } as const;

export const stageIcon = iconPath<[stage: number]>("rebirth");
/** The picture fonts of the stage's number, before and in the peak. */
export const TurnupFont = { Stage: 110, Peak: 111 } as const;

export const getSearchFairyRoleIcon = iconPath("fairy");
export const spiritEffect = (spirit: number): string => `star_spirit_${spirit}`;

export const TurnupEffect = {
  /** The lit and the unlit points of the stage circle. */
  SX_GUANGQIU: "sx_guangqiu",
  SX_GUANGQIUHUI: "sx_guangqiuhui",
  /** Calls for the break-through, over the figure. */
  ui_pojing: "ui_pojing",
  ui_shenshi: "ui_shenshi",
} as const;

export const buildingPicture = (house: number): string => `thbuild_json.thbuild_${house}_png`;
export const rootIcon = (root: number): string => rootPicture(`root_${root}`);

import { App } from "@/core/App";
import { iconPath } from "@/core/resources/iconPath";
import { tabIconPath } from "@/core/resources/tabIconPath";

/** The pictures of the display that have files of their own. */
export const demonArt = {
  /** The icon of a page, by its number. */
  page: tabIconPath<number>("demondisplay/page"),
  monkey: iconPath("demondisplay/monkey"),
  magic: iconPath("demondisplay/magic"),
};

export const demonPicture = (name: string): string => `demondisplay_json.dd_${name}_png`;

/** The demon whom the present edition is about. */
export const shownDemon = (): string => demonPicture(`demon_${App.dd.currCount}`);

/** The banners that head the pages. */
export const DEMON_BANNERS = {
  /** That of the first edition's feedback; those of the others follow. */
  feedback: 132,
  packs: 138,
  sixthFeedback: 139,
  charge: 33003,
} as const;

/** The places of the hub, by their number from 1. */
export const sixthPicture = (name: string): string => `demonsixth_json.ds_${name}_png`;

export const defencePicture = (name: string): string => `demonsdefendcamp_json.ddc_${name}_png`;

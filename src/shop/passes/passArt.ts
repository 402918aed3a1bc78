import { iconPath } from "@/core/resources/iconPath";

const FIRST_BANNER = 32_800;

/** The id of the banner that heads the page of a pass. */
export const passBanner = (passType: number): number => FIRST_BANNER + passType;

export const getFuLiGuanTogIcon = iconPath<[passType: number]>("pass/selected");
export const getFuLiGuanTogUnselIcon = iconPath<[passType: number]>("pass/unselected");

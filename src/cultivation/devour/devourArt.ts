// Pure: the content build draws the pictures under these names.
import { iconPath } from "@/core/resources/iconPath";

export const getDevourTapBtn = iconPath("devour/kind");
export const getDevoutYearIcon = iconPath("devour/years");

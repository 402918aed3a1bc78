// Pure: the content build draws the pictures under these names.
import { iconPath } from "@/core/resources/iconPath";

export const getDevourTapBtn = iconPath("devour/kind");
export const getDevoutYearIcon = iconPath("devour/years");
/** Bursts where something was devoured. */
export const DevourEffect = { JS_BAODIAN_XIAO: "js_baodian_xiao" } as const;

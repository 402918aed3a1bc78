import { tabIconPath } from "@/core/resources/tabIconPath";

/** The icon of a chapter's tab. */
export const getActCamBtnUrl = tabIconPath<number>("stories/tab");

import { tabIconPath } from "@/core/resources/tabIconPath";

const FIRST_BANNER = 32_820;

/** The id of the banner that heads a line. */
export const newServerBanner = (type: number): number => FIRST_BANNER + type;

/** On the tab of a line. */
export const getNewServerBtnUrl = tabIconPath<number>("new_server");

import { tabIconPath } from "@/core/resources/tabIconPath";

const FIRST_BANNER = 32_870;
const PAGES_PER_DAY = 3;

/** The id of the banner on a page of a day: 1 its goals, 2 its gifts, 3 its group buy. */
export const getNsgBannerImg = (day: number, page: number): number => FIRST_BANNER + PAGES_PER_DAY * (day - 1) + page;

/** On the tab of a day. */
export const getNsgTabImg = tabIconPath<number>("nsg_day");

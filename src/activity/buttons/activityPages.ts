import { sequence } from "@/core/utils/lists";

/** Pure: the content build gives each page its row. */

const range = (first: number, last: number) => sequence(last - first + 1, first);

/** Closing it takes all activity buttons off the top bar. */
export const ACTIVITIES_SWITCH = 202;

/** The pages of activities that get a button on the top bar, and those of holidays, on the left one. */
export const ACTIVITY_PAGES = [...range(0, 9), ...range(31, 52), ...range(60, 79), 99, 100];
export const HOLIDAY_PAGES = range(11, 13);

/** The button type of a page. It is also the key of the page's own picture, if it has one. */
export function funnyType(page: number): string {
  return page === 0 ? "funny" : `funny_${page}`;
}

export function pageOf(type: string): number {
  return Number(type.split("_")[1] ?? 0);
}

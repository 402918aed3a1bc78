import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** How many boxes the track has. */
    PLANES_ACHV_PROGRESS_MAX: number;
  }
}
ConfigManager.instance.define("PLANES_ACHV_PROGRESS_MAX", asNumber);

export const BOXES_PER_PAGE = 5;

export const trackLength = (): number => ConfigManager.instance.getDataByName("PLANES_ACHV_PROGRESS_MAX") ?? 0;

/** The last box of each page is a big one. */
export const isBigBox = (box: number): boolean => box % BOXES_PER_PAGE === BOXES_PER_PAGE - 1;

/** What a page of the track shows. */
export interface TrackPage {
  page: number;
  /** The place on the page whose box is chosen, from 0. */
  selected: number;
  /** The place on which the figure stands; -1 before the first. */
  stands: number;
}

/** @param passed How many boxes have been taken, of `length`. At the end the figure stays on the last one. */
export function trackPage(passed: number, length: number): TrackPage {
  const isOver = passed >= length;
  const next = isOver ? length - 1 : passed;
  const selected = next % BOXES_PER_PAGE;
  return { page: Math.floor(next / BOXES_PER_PAGE), selected, stands: isOver ? selected : selected - 1 };
}

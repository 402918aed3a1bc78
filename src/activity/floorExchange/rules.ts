import { asNumbers } from "@/core/config/configParsers";
import type { ActivityTemplate } from "../model/protocol";

export const FLOORS = 7;
/** The goods that stand for the points of the exchange. They are counted by the activity, not kept in the bag. */
export const EXCHANGE_POINT = 300132901;
const POINTS_PER_YUAN = 10;
const POINTS_PER_DAY = 30;

/** The highest open floor. The activity's `p4` lists what each asks: yuan to have been paid, or draws. */
export function openFloor({ p4 = "" }: Pick<ActivityTemplate, "p4">, reached: number): number {
  return asNumbers(p4).filter((needed) => reached >= needed).length;
}

export const neededForFloor = ({ p4 = "" }: Pick<ActivityTemplate, "p4">, floor: number): number =>
  asNumbers(p4)[floor - 1] ?? 0;

/** What payments and days of coming have brought so far. */
export const pointsEarned = (yuan: number, loginDays: number): number =>
  yuan * POINTS_PER_YUAN + loginDays * POINTS_PER_DAY;

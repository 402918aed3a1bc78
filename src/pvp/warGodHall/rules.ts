import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { Hall, type HallSeat } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /**
     * The minutes of rest that one step of the price covers, the jade of a step, the minutes of rest after a challenge,
     * three numbers without a meaning, and the minutes after which a seat pays.
     */
    CROSS_MARS_TEMPLE_PARAMETER_CONFIG: number[];
    /** How many seats each position has, from the top. */
    WAR_GOD_SEATS: number[];
  }
}
ConfigManager.instance.define("CROSS_MARS_TEMPLE_PARAMETER_CONFIG", asNumbers);
ConfigManager.instance.define("WAR_GOD_SEATS", asNumbers);

/** Seconds after the week has begun. */
const SINGLE_SEATS_OPEN = 10 * HOUR_SECONDS;

/** What a place in the list of all servers earns. */
export const HALL_RANKS: RankRewards = { ends: [1, 2, 3, 10, 50], preview: 428 };
/** The list names nobody with less. */
export const LEAST_HALL_SCORE = 500;
/** The list closes so many seconds before the week does. */
export const RANKS_CLOSE = HOUR_SECONDS;

export const seatCounts = (): readonly number[] => ConfigManager.instance.getDataByName("WAR_GOD_SEATS") ?? [];

/** The highest seat of the own server yields what the second one does among all servers. */
export const stepOf = (hall: Hall, position: number): number => (hall === Hall.Own ? position + 1 : position);

export const seatIncome = (step: number): string => `389_${step}`;

function parameters() {
  const values = ConfigManager.instance.getDataByName("CROSS_MARS_TEMPLE_PARAMETER_CONFIG");
  if (!values) return undefined;
  const [stepMinutes = 1, stepPrice = 0, restMinutes = 0, , , , periodMinutes = 0] = values;
  return { stepMinutes, stepPrice, restMinutes, periodMinutes };
}

export const restSeconds = (): number => (parameters()?.restMinutes ?? 0) * MINUTE_SECONDS;
export const periodSeconds = (): number => (parameters()?.periodMinutes || 60) * MINUTE_SECONDS;

/** The jade that ends so many seconds of rest. */
export function restPrice(seconds: number): number | undefined {
  const values = parameters();
  return values && Math.ceil(Math.max(0, seconds) / MINUTE_SECONDS / values.stepMinutes) * values.stepPrice;
}

/** The hours that a payment is for. The first comes after half an hour, which is not to read as none. */
export const hoursPaid = (periods: number): number => (periods * periodSeconds()) / HOUR_SECONDS;

/** The single seats of all servers are not to be had on Monday before ten. */
export const areSeatsShut = (weekSecond: number): boolean => weekSecond < SINGLE_SEATS_OPEN;

export const isSeatShut = (hall: Hall, position: number, weekSecond: number): boolean =>
  hall === Hall.Cross && seatCounts()[position - 1] === 1 && areSeatsShut(weekSecond);

export const isHeld = ({ name }: HallSeat): boolean => name !== undefined;

interface Attempt {
  hall: Hall;
  position: number;
  /** The player's own position. */
  own: number;
  isVacant: boolean;
  /** The seconds of rest that are left. */
  rest: number;
  /** The seconds since the week began. */
  weekSecond: number;
}

/** The text key of what keeps a player from a seat. */
export function seatRefusal({ hall, position, own, isVacant, rest, weekSecond }: Attempt): string | undefined {
  if (isSeatShut(hall, position, weekSecond)) return "fengshen_6";
  if (own > 0 && position >= own) return "zhanshenhall_higher";
  return !isVacant && rest > 0 ? "zhanshenhall_resting" : undefined;
}

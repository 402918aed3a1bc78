import { HOUR_SECONDS } from "@/core/time/units";

/** The play times, in seconds, at which anybody but a registered adult is warned, stops earning and must leave. */
export const PlayTime = {
  Warning: 4 * HOUR_SECONDS,
  NoIncome: 8 * HOUR_SECONDS,
  Limit: 10 * HOUR_SECONDS,
} as const;

/** The largest order, in fen, of anybody but a registered adult. */
export const ORDER_LIMIT = 100_00;

const CARD_NUMBER = /^[1-9]\d{5}(\d{4})(\d\d)(\d\d)\d{3}[\dX]$/i;
const CHECK_WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const CHECK_CHARACTERS = "10X98765432";
const EARLIEST_YEAR = 1900;

/** The day of birth, as a UTC date, in an 18-character identity-card number; nothing when the number is not valid. */
export function birthDateOf(cardNumber: string): Date | undefined {
  const [, year, month, day] = CARD_NUMBER.exec(cardNumber) ?? [];
  const birth = new Date(`${year}-${month}-${day}T00:00Z`);
  const isRealDate = birth.getUTCDate() === Number(day) && Number(year) >= EARLIEST_YEAR;
  const sum = CHECK_WEIGHTS.reduce((total, weight, index) => total + weight * Number(cardNumber[index]), 0);
  const checksOut = CHECK_CHARACTERS[sum % CHECK_CHARACTERS.length] === cardNumber.slice(-1).toUpperCase();
  return isRealDate && checksOut ? birth : undefined;
}

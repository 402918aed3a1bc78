import { Language } from "../text/Language";

const GROUP_DIGITS = 4;

/** Writes up to four digits with their units. A run of zeros gives one zero word, and none at the end. */
function writeGroup(digits: string, digitWords: readonly string[], unitWords: readonly string[]): string {
  return [...digits]
    .map((digit, index) => {
      const place = digits.length - 1 - index;
      if (digit !== "0") return `${digitWords[Number(digit)]}${unitWords[place]}`;
      return place === 0 || digits[index + 1] === "0" ? "" : `${digitWords[0]}${unitWords[0]}`;
    })
    .join("");
}

/**
 * A whole number below a hundred million, digit by digit with unit words.
 * @param unitsKey The text that lists the unit words: none, tens, hundreds, thousands, ten thousands.
 * @param oneTenKey The text of "one ten", whose "one" is left out at the start of a number.
 */
export function numberWords(value: number, digitWords: readonly string[], unitsKey: string, oneTenKey: string): string {
  const unitWords = Language.getString(unitsKey).split(",");
  const digits = String(value);
  const high = digits.slice(0, -GROUP_DIGITS);
  const highWords = high && writeGroup(high, digitWords, unitWords) + unitWords[GROUP_DIGITS];
  const words = highWords + writeGroup(digits.slice(-GROUP_DIGITS), digitWords, unitWords);
  return words.slice(0, 2) === Language.getString(oneTenKey) ? words.slice(1) : words;
}

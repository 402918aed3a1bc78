/*
 * Turns seconds since 1970 into date texts in the device's time zone. Each formatter hands
 * `writeDate` a small function that arranges the fields; `writeDate` deals with unset times, pads
 * the fields and passes them in, so a formatter only chooses order and separators.
 */
import { Language } from "../text/Language";

export const twoDigits = (value: number): string => String(value).padStart(2, "0");

type DateFields = Record<"year" | "month" | "day" | "minutes" | "time", string>;

/** Writes a second since 1970 in the device's zone. A time that is not set (0 or less) gives the empty text. */
function writeDate(second: number, write: (fields: DateFields) => string): string {
  if (second <= 0) return "";
  // `Date` counts in milliseconds, the callers in seconds.
  const date = new Date(second * 1000);
  const minutes = `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
  // `getMonth` counts from 0, so March comes as 2 and is written "03".
  return write({
    year: String(date.getFullYear()),
    month: twoDigits(date.getMonth() + 1),
    day: twoDigits(date.getDate()),
    minutes,
    time: `${minutes}:${twoDigits(date.getSeconds())}`,
  });
}

function fullDate(separator: string) {
  // With "." as separator and `withTime` false, 9 March 2025 gives "2025.03.09".
  return (second: number, withTime = true): string =>
    writeDate(
      second,
      ({ year, month, day, time }) => [year, month, day].join(separator) + (withTime ? ` ${time}` : ""),
    );
}

/** Points in time as texts; see `DateUtil`. */
export const dateTexts = {
  /** "2025-03-09 08:05:00" */
  formatDateBySec: fullDate("-"),
  /** "2025.03.09 08:05:00" */
  formatDateBySec_1: fullDate("."),

  /** "03-09 08:05:00" */
  formatDateBySec2(second: number, withYear = false): string {
    return writeDate(second, ({ year, month, day, time }) => `${withYear ? `${year}-` : ""}${month}-${day} ${time}`);
  },

  /** "03月09日" */
  formatDateBySec3(second: number, withYear = false, withTime = false): string {
    return writeDate(second, ({ year, month, day, time }) => {
      // The unit words are looked up at each call, not when the module loads, so the language
      // texts need only be there once a date is written.
      const yearText = withYear ? year + Language.getString("public039") : "";
      const dayText = month + Language.getString("public040") + day + Language.getString("public041");
      return yearText + dayText + (withTime ? ` ${time}` : "");
    });
  },

  /** "03-09 08:05" */
  formatLogDate(second: number): string {
    return writeDate(second, ({ month, day, minutes }) => `${month}-${day} ${minutes}`);
  },
};

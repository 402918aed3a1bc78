import { Language } from "../text/Language";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from "../time/units";
import { twoDigits } from "./dateTexts";

const text = Language.getString;

function split(duration: number) {
  const total = Math.max(0, Math.floor(duration));
  return {
    total,
    days: Math.floor(total / DAY_SECONDS),
    hours: Math.floor((total % DAY_SECONDS) / HOUR_SECONDS),
    minutes: Math.floor((total % HOUR_SECONDS) / MINUTE_SECONDS),
    seconds: total % MINUTE_SECONDS,
  };
}

const joinClock = (...fields: number[]): string => fields.map(twoDigits).join(":");

/** The two largest units of a duration, through the text of the larger one. */
function twoUnits(keys: { days: string; hours: string; minutes: string }, whenOver?: string) {
  return (duration: number): string => {
    if (duration <= 0 && whenOver) return whenOver;
    const { days, hours, minutes, seconds } = split(duration);
    if (days > 0) return text(keys.days, days, hours);
    if (hours > 0) return text(keys.hours, twoDigits(hours), twoDigits(minutes));
    return text(keys.minutes, twoDigits(minutes), twoDigits(seconds));
  };
}

/** "26:05:09" */
function longClock(duration: number): string {
  const { total, minutes, seconds } = split(duration);
  return joinClock(Math.floor(total / HOUR_SECONDS), minutes, seconds);
}

/** "05:09", and from an hour on "01:05:09" */
function shortClock(duration: number): string {
  const { total, minutes, seconds } = split(duration);
  return total >= HOUR_SECONDS ? longClock(total) : joinClock(minutes, seconds);
}

/** "02:05:09", and from a day on "1天2时" */
function daysOrClock(duration: number): string {
  const { days, hours } = split(duration);
  return days > 0 ? text("public063", days, hours) : longClock(duration);
}

/** "1天2小时", "5分钟", "5分钟9秒": at most two neighbouring units, and none that is zero. */
function inWords(duration: number): string {
  const { days, hours, minutes, seconds } = split(duration);
  const units = Object.entries({ public165: days, public064: hours, public167: minutes, public168: seconds });
  const largest = units.findIndex(([, count]) => count > 0);
  if (largest < 0) return text("public168", 0);
  return units
    .slice(largest, largest + 2)
    .map(([key, count]) => (count > 0 ? text(key, count) : ""))
    .join("");
}

/** Seconds as countdowns and durations; see `DateUtil`. A negative duration counts as none. */
export const durationTexts = {
  /** The countdown of most timed views: "1天2时", "02时05分", "05分09秒". */
  formatDateBySec5_3: twoUnits({ days: "public063", hours: "public156", minutes: "public157" }),
  formatDateBySec5_4: twoUnits({ days: "23", hours: "23", minutes: "23" }, "00:00"),
  formatDateBySec5_7: twoUnits({ days: "public063", hours: "23", minutes: "23" }, "00:00:00"),

  /** The largest unit alone: "3天", "2小时", "5分钟", "09秒". */
  formatDateBySec5_5(duration: number): string {
    if (duration <= 0) return "00";
    const { days, hours, minutes, seconds } = split(duration);
    if (days > 0) return text("public165", days);
    if (hours > 0) return text("public064", hours);
    return minutes > 0 ? text("public167", minutes) : text("public168", twoDigits(seconds));
  },

  /** A second of the day as a time of day: "20:30". */
  formatDateBySec5_1(secondOfDay: number): string {
    const { total, minutes } = split(secondOfDay);
    return joinClock(Math.floor(total / HOUR_SECONDS), minutes);
  },

  formatDateBySec5: shortClock,
  formatDateBySec5_10: shortClock,
  formatDateBySec6_1: shortClock,
  formatDateBySec6_2: shortClock,
  formatDateBySec5_2: longClock,
  format2: longClock,
  formatDateBySec1_1: daysOrClock,
  formatDateBySec4_1: daysOrClock,
  formatDateBySec4_2: daysOrClock,
  formatDateBySec4_3: daysOrClock,
  formatDateBySec5_8: daysOrClock,
  formatDateBySec1_2: inWords,
  formatDateBySec5_6: inWords,
  formatDateBySec5_11: inWords,
  format1: inWords,
};

import { WEEK_DAYS } from "@/core/time/units";

/** When a mode opens. Each feature adds the rows of its own modes. */
export interface ModeTime {
  id: number;
  jumpId: number;
  /** Seconds after midnight; without it the mode is open all day. */
  openTime?: number;
  /** From Sunday as 0; without them, every day. */
  weekdays?: readonly number[];
}

/** A mode with a large entry of its own. Its picture goes by its place in the list. */
export interface FeaturedMode {
  jumpId: number;
  /** The text key of its opening times. */
  times: string;
}

declare module "@/core/config/Tables" {
  interface Tables {
    modeltimetemp: ModeTime;
    modeltimebigtemp: FeaturedMode;
  }
}

/** The modes that open at one time: the links of today on the left, of tomorrow on the right. */
export interface ScheduleRow {
  openTime: number | undefined;
  leftModel: number[];
  rightModel: number[];
}

export const BIG_ENTRY = { width: 246, height: 130 };

export const bigEntryFrame = (index: number): string => `time_big_${index}`;

const ALL_DAY = Number.POSITIVE_INFINITY;

/** By time, with the all-day row last. A time at which nothing opens on either day has no row. */
export function scheduleRows(modes: readonly ModeTime[], weekday: number): ScheduleRow[] {
  const times = [...new Set(modes.map(({ openTime }) => openTime))]
    .map((time) => time ?? ALL_DAY)
    .sort((a, b) => a - b);
  const linksAt = (time: number, day: number) =>
    modes
      .filter(({ openTime = ALL_DAY, weekdays }) => openTime === time && (weekdays?.includes(day) ?? true))
      .map(({ jumpId }) => jumpId);
  return times
    .map((time) => ({
      openTime: time === ALL_DAY ? undefined : time,
      leftModel: linksAt(time, weekday),
      rightModel: linksAt(time, (weekday + 1) % WEEK_DAYS),
    }))
    .filter(({ leftModel, rightModel }) => leftModel.length + rightModel.length > 0);
}

import { ActivityType } from "../model/ActivityType";

/** Each lists what runs this week of one kind, behind a button of its own. */
export const WEEK_ENTRIES = [
  ActivityType.WeekEntry1,
  ActivityType.WeekEntry2,
  ActivityType.WeekEntry3,
  ActivityType.WeekEntry4,
  ActivityType.WeekEntry5,
] as const;

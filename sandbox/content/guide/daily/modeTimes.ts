import type { ModeTime } from "@/guide/schedule/schedule";

/** The row of `modeltimetemp` that lists a mode on its evenings, under the number of its link. */
export const onWeekdays = (
  jumpId: number,
  openTime: number,
  weekdays: readonly number[],
): Record<number, ModeTime> => ({
  [jumpId]: { id: jumpId, jumpId, openTime, weekdays },
});

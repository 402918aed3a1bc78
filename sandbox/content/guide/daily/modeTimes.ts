import type { ModeTime } from "@/guide/schedule/schedule";

/** The row of `modeltimetemp` for a mode that never closes, under the number of its link. */
export const allDay = (jumpId: number): Record<number, ModeTime> => ({ [jumpId]: { id: jumpId, jumpId } });

/** The same for a mode with evenings of its own. */
export const onWeekdays = (
  jumpId: number,
  openTime: number,
  weekdays: readonly number[],
): Record<number, ModeTime> => ({
  [jumpId]: { id: jumpId, jumpId, openTime, weekdays },
});

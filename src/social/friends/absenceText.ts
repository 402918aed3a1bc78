/*
 * Turns a moment in server seconds into a phrase of whole days, hours or minutes.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";

/** How long ago something was, in the largest unit that fits. */
export function absenceText(second: number): string {
  // At least a minute, so a fresh or future moment never reads as 0 minutes; 7199 seconds read as
  // 1 hour.
  const seconds = Math.max(MINUTE_SECONDS, App.clock.serverSecond - second);
  if (seconds >= DAY_SECONDS) return Language.getString("friend_days_ago", Math.floor(seconds / DAY_SECONDS));
  if (seconds >= HOUR_SECONDS) return Language.getString("friend_hours_ago", Math.floor(seconds / HOUR_SECONDS));
  return Language.getString("friend_minutes_ago", Math.floor(seconds / MINUTE_SECONDS));
}

/*
 * Turns a number of seconds into localized text by testing the units from small to large and
 * rounding down, so 7199 seconds read as 1 hour.
 */
import { Language } from "@/core/text/Language";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";

/** How long ago something was, in its largest unit. */
export function ageText(seconds: number): string {
  // Negative ages end here too.
  if (seconds < MINUTE_SECONDS) return Language.getString("crossarena66");
  if (seconds < HOUR_SECONDS) return Language.getString("crossarena67", Math.floor(seconds / MINUTE_SECONDS));
  if (seconds < DAY_SECONDS) return Language.getString("crossarena68", Math.floor(seconds / HOUR_SECONDS));
  return Language.getString("crossarena69", Math.floor(seconds / DAY_SECONDS));
}

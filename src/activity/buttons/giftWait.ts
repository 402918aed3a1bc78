import { DAY_SECONDS } from "@/core/time/units";

/** The daily window of one gift, in seconds since midnight. */
export interface GiftWindow {
  from: number;
  to: number;
  claimed: boolean;
}

/** Seconds until one of an activity's gifts can be taken: 0 while one can, and nothing if it has none. */
function waitFor(windows: readonly GiftWindow[], now: number): number | undefined {
  const [first] = windows;
  if (!first) return undefined;
  if (windows.some(({ from, to, claimed }) => !claimed && now >= from && now <= to)) return 0;
  const next = windows.find(({ from }) => from > now);
  const skipsToTomorrow = !next || (next.claimed && next === windows.at(-1));
  return (skipsToTomorrow ? DAY_SECONDS + first.from : next.from) - now;
}

/** The shortest wait over the windows of several activities, each in its order. */
export function giftWait(activities: readonly (readonly GiftWindow[])[], now: number): number | undefined {
  const waits = activities.flatMap((windows) => waitFor(windows, now) ?? []);
  return waits.length > 0 ? Math.min(...waits) : undefined;
}

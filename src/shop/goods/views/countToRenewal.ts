import { serverClock } from "@/core/time/ServerClock";
import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";

/**
 * Counts down to the end of the present period, and on to the end of each that follows.
 * @param closesAt The second after which nothing is renewed any more. The last period tells the time left instead.
 */
export function countToRenewal(
  label: CountdownLabel,
  secondsLeft: () => number,
  closesAt: () => number = () => Number.POSITIVE_INFINITY,
): void {
  const { textKey } = label;
  const start = () => {
    const renewal = serverClock.serverSecond + secondsLeft();
    const end = closesAt();
    label.set(end <= renewal ? { textKey: "time_left", endSecond: end } : { textKey, endSecond: renewal });
  };
  label.on("complete", start);
  start();
}

import { serverClock } from "@/core/time/ServerClock";
import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";

/** Counts down to the end of the present period, and on to the end of each that follows. */
export function countToRenewal(label: CountdownLabel, secondsLeft: () => number): void {
  const start = () => {
    label.endSecond = serverClock.serverSecond + secondsLeft();
  };
  label.on("complete", start);
  start();
}

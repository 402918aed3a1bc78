import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";
import { rankModeOf } from "../rankModes";

/** Tells how long a list still runs, where its period has an end. */
export function showPeriodEnd(label: CountdownLabel, type: string | number): void {
  const mode = rankModeOf(type);
  label.set({
    textKey: "rank_ends_in",
    endedKey: mode?.endedKey ?? "yunyou03",
    endSecond: mode?.endSecond?.(),
    visible: mode?.endSecond !== undefined,
  });
}

import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";
import type { FunnyVo } from "../model/FunnyVo";

/** Tells how long an activity runs, and once that is over, for how long its rewards can still be claimed. */
export function showTimeLeft(label: CountdownLabel, activity: FunnyVo | undefined): void {
  const isOver = activity?.isProcessing === false;
  label.set({ textKey: isOver ? "claims_left" : "time_left", endSecond: activity?.countdownEnd });
}

import { QVEvent } from "@/core/events/QVEvent";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";
import { rankModeOf } from "../rankModes";

/** Tells how long a list still runs, where its period has an end. The next one may begin without news from the server. */
export function showPeriodEnd(label: CountdownLabel, type: string | number): void {
  const { endSecond, endedKey = "yunyou03" } = rankModeOf(type) ?? {};
  label.set({ textKey: "rank_ends_in", endedKey, visible: endSecond !== undefined });
  const update = () => {
    const end = endSecond?.();
    if (label.endSecond !== end) label.endSecond = end;
  };
  listenWhileAlive(label, [QVEvent.HEARTBEAT], update);
  update();
}

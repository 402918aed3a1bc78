import { QVEvent } from "@/core/events/QVEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";
import { rankModeOf } from "../rankModes";

/** Tells how long a list still runs, where its period has an end. The next one may begin without news from the server. */
export function showPeriodEnd(view: BaseUI<object>, label: CountdownLabel, type: string | number): void {
  const { endSecond, endedKey = "yunyou03" } = rankModeOf(type) ?? {};
  label.set({ textKey: "rank_ends_in", endedKey, visible: endSecond !== undefined });
  const update = () => {
    const end = endSecond?.();
    if (label.endSecond !== end) label.endSecond = end;
  };
  view.addGevent(QVEvent.HEARTBEAT, update);
  update();
}

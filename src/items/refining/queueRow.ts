/*
 * Reduces the state of the role's furnace to one status, the most pressing first: finished slots,
 * then a free slot with materials at hand, then an empty furnace, then the time of the next
 * result.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { type QueueRow, type QueueStatus, QueueType } from "@/guide/daily/queueRows";
import { REFINING_SWITCH } from "./protocol";
import { RefiningMsgProxy } from "./RefiningMsgProxy";
import { REFINING_EVENTS, refiningChecks } from "./redPoints";
import { slotRows } from "./rules";

function status(): QueueStatus {
  // Gaps are dropped, since an empty array adds nothing in flatMap.
  const used = (App.refin.info.pis ?? []).flatMap((slot) => slot ?? []);
  const title = Language.getString("daily16_4", used.length, slotRows().length);
  if (refiningChecks.checkCanGetReward()) return { title, state: "preview1", dot: true };
  if (App.refin.hasMaterials() && refiningChecks.checkCanAddItem()) return { title, state: "refining_33", dot: true };
  if (used.length === 0) return { title, state: "public220" };
  // Waiting slots have a t of 0 and are left out: times 0, 900 and 600 give until 600. If all
  // wait, until is undefined.
  const [until] = used.flatMap(({ t }) => t || []).sort((a, b) => a - b);
  return { title, until };
}

/** The furnace in the daily hub's queue of activities. */
export const refiningQueueRow: QueueRow = {
  type: QueueType.Refining,
  switchId: REFINING_SWITCH,
  status,
  events: REFINING_EVENTS,
  go: () => SwitchHelps.openRefinIng(),
  request: () => RefiningMsgProxy.requestUpdate(),
};

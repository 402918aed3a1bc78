import type { Player } from "@sandbox/server/runtime";
import type { TriggerEventTemp } from "@/core/config/rows";
import { EVENT_DONE, EVENT_OPEN } from "@/pve/events/protocol";
import { isDone } from "@/pve/events/rules";
import { storeEvent, triggerEvents } from "./events";

/** Keeps one event open for a player among those of a place that offers them by turns, or none. */
export function openByTurns(player: Player, events: readonly TriggerEventTemp[], turn: number | undefined): void {
  const current = turn === undefined ? undefined : events[turn % events.length];
  for (const event of events) {
    const record = triggerEvents.of(player)[event.id];
    const isOpen = record !== undefined && !isDone(record);
    if (isOpen !== (event === current)) storeEvent(player, event.id, { state: isOpen ? EVENT_DONE : EVENT_OPEN });
  }
}

import type { SignalName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import type { PlayerVO } from "./PlayerVO";
import type { PlayerInfo } from "./protocol";

type Field = keyof PlayerInfo;
type ChangeTest = (next: unknown, current: unknown) => boolean;

/** When an arriving value counts as a change. */
export const Change = {
  Any: (next, current) => next !== current,
  /** Zero and the empty text are copied without a word. */
  ToSetValue: (next, current) => Boolean(next) && next !== current,
  /** For a field that reports an amount rather than a state. */
  Positive: (next) => Number(next) > 0,
} satisfies Record<string, ChangeTest>;

const watchers = new Registry<Field, { event: SignalName; changed: ChangeTest }>("player field events");

/** Has the event announced after a push that changes this field of the player record. */
export function announcePlayerField(field: Field, event: SignalName, changed: ChangeTest = Change.Any): void {
  watchers.register(field, { event, changed });
}

/** The events that a push calls for, each once. Ask before copying the push into the record. */
export function eventsOfChange(info: PlayerInfo, record: PlayerVO): Set<SignalName> {
  const events = new Set<SignalName>();
  for (const [field, { event, changed }] of watchers.entries()) {
    const next = info[field];
    if (next !== undefined && next !== null && changed(next, record[field])) events.add(event);
  }
  return events;
}

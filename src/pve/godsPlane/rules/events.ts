import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sequence } from "@/core/utils/lists";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Athena's events: for each level the first event, and the favour grade that unlocks it. */
    ATHENA_EVENT_CONFIG_1: number[][];
  }
}
ConfigManager.instance.define("ATHENA_EVENT_CONFIG_1", asNumberRows);

/** The `node` of an event that begins a chain of consecutive ids. */
export const CHAIN = 11;
const LONGEST_CHAIN = 10;

export const eventLevels = (): number[][] => ConfigManager.instance.getDataByName("ATHENA_EVENT_CONFIG_1") ?? [];

const rowOf = (id: number | undefined) => (id === undefined ? undefined : TemplateManager.getTriggEventTempById(id));

function leading(first: number, has: (id: number) => boolean): number[] {
  const ids = sequence(LONGEST_CHAIN, first);
  const end = ids.findIndex((id) => !has(id));
  return end < 0 ? ids : ids.slice(0, end);
}

/** The events that begin with this one; none if it begins no chain. */
export const eventChain = (first: number): number[] =>
  rowOf(first)?.node === CHAIN ? leading(first, (id) => rowOf(id) !== undefined) : [];

/** The last event of a chain that has been reached, or else its first. */
export function newestEvent(
  first: number | undefined,
  isReached: (id: number) => boolean,
): TriggerEventTemp | undefined {
  const row = rowOf(first);
  return row?.node === CHAIN ? rowOf(leading(row.id, isReached).at(-1) ?? row.id) : row;
}

export function chainProgress(first: number, isDone: (id: number) => boolean): [done: number, total: number] {
  const chain = eventChain(first);
  return [chain.filter(isDone).length, chain.length];
}

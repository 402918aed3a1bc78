import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { chainFrom, newestFrom } from "../../events/chains";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Athena's events: for each level the first event, and the favour grade that unlocks it. */
    ATHENA_EVENT_CONFIG_1: number[][];
  }
}
ConfigManager.instance.define("ATHENA_EVENT_CONFIG_1", asNumberRows);

/** The `node` of an event that begins a chain of consecutive ids. */
export const CHAIN = 11;

export const eventLevels = (): number[][] => ConfigManager.instance.getDataByName("ATHENA_EVENT_CONFIG_1") ?? [];

const rowOf = (id: number | undefined) => (id === undefined ? undefined : TemplateManager.getTriggEventTempById(id));

/** The events that begin with this one; none if it begins no chain. */
export const eventChain = (first: number): number[] => (rowOf(first)?.node === CHAIN ? chainFrom(first) : []);

/** The last event of a chain that has been reached, or else its first. */
export function newestEvent(
  first: number | undefined,
  isReached: (id: number) => boolean,
): TriggerEventTemp | undefined {
  const row = rowOf(first);
  return row?.node === CHAIN ? newestFrom(row.id, isReached) : row;
}

export function chainProgress(first: number, isDone: (id: number) => boolean): [done: number, total: number] {
  const chain = eventChain(first);
  return [chain.filter(isDone).length, chain.length];
}

import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sequence } from "@/core/utils/lists";

const LONGEST_CHAIN = 10;

const rowOf = (id: number) => TemplateManager.getTriggEventTempById(id);

function leading(first: number, has: (id: number) => boolean): number[] {
  const ids = sequence(LONGEST_CHAIN, first);
  const end = ids.findIndex((id) => !has(id));
  return end < 0 ? ids : ids.slice(0, end);
}

/** The events that follow one another by their ids, from this one on. */
export const chainFrom = (first: number): number[] => leading(first, (id) => rowOf(id) !== undefined);

/** The last event of a chain that has been reached, or else its first. */
export const newestFrom = (first: number, isReached: (id: number) => boolean): TriggerEventTemp | undefined =>
  rowOf(leading(first, isReached).at(-1) ?? first);

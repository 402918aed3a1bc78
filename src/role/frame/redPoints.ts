import type { RedDot } from "@/widgets/kit/Tab";
import { betterEquipmentMoves, WEARING_EVENTS } from "./betterEquipment";
import { isEntryRed, roleEntries } from "./roleEntries";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkMoreEquipRedPoint(): boolean;
    checkRoleTogRed(): boolean;
  }
}

export const checkMoreEquipRedPoint = (): boolean => betterEquipmentMoves().length > 0;

export const checkRoleTogRed = (): boolean => checkMoreEquipRedPoint() || roleEntries.values().some(isEntryRed);

/** Ask once all features have registered. */
export function equipmentTabDot(): RedDot {
  const entryEvents = roleEntries.values().flatMap(({ redDot }) => redDot?.events ?? []);
  return { check: checkRoleTogRed, events: [...new Set([...WEARING_EVENTS, ...entryEvents])] };
}

/*
 * Decides when the equipment tab is red and which causes it names. Both answers rest on better
 * equipment in the bag and on the red entries that are not quiet, so a new condition belongs in
 * the check and in the causes alike.
 */
import type { RedDot } from "@/core/redpoint/RedDot";
import { betterEquipmentMoves, WEARING_EVENTS } from "./betterEquipment";
import { callingEntries, isEntryRed } from "./roleEntries";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkMoreEquipRedPoint(): boolean;
    checkRoleTogRed(): boolean;
  }
}

export const checkMoreEquipRedPoint = (): boolean => betterEquipmentMoves().length > 0;

export const checkRoleTogRed = (): boolean => checkMoreEquipRedPoint() || callingEntries().some(isEntryRed);

export const equipmentTabDot: RedDot = {
  check: checkRoleTogRed,
  causes: () => [
    ...(checkMoreEquipRedPoint() ? ["equipment"] : []),
    ...callingEntries().flatMap((entry, index) => (isEntryRed(entry) ? String(index) : [])),
  ],
  // Other features add their entries later.
  get events() {
    const entryEvents = callingEntries().flatMap(({ redDot }) => redDot?.events ?? []);
    // Entries may share events with the wearing ones, and the set keeps one of each.
    return [...new Set([...WEARING_EVENTS, ...entryEvents])];
  },
};

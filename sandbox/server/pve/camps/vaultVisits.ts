import { dailyRecord } from "@sandbox/server/runtime";
import type { ResourceCamp } from "@/pve/modes/floors/protocol";

/** The resource camps whose vaults the player has been to today. */
export const vaultVisits = dailyRecord("vaultVisits", (): Partial<Record<ResourceCamp, boolean>> => ({}));

import { dailyRecord } from "@sandbox/server/runtime";
import type { ResourceCamp } from "@/pve/modes/floors/protocol";

/** The milliseconds that are left of today's visit to the vault of a resource camp; none before it has begun. */
export const vaultVisits = dailyRecord("vaultTime", (): Partial<Record<ResourceCamp, number>> => ({}));

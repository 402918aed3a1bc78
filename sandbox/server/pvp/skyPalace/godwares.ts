import { playerRecord } from "@sandbox/server/runtime";
import type { GodwareRecord } from "@/pvp/skyPalace/godware/protocol";
import type { Seat } from "@/pvp/skyPalace/palace";

export const godwares = playerRecord("godwares", (): Partial<Record<Seat, GodwareRecord>> => ({}));

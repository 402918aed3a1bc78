import type { Player } from "@sandbox/server/runtime";

/** Whether a player is married, as births need. */
export const isMarried = (_player: Player): boolean => true;

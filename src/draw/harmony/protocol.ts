import type { DrawSource } from "@/draw/shared/protocol";

export const HARMONY_DRAW_SWITCH = 481;
/** Its row of the luck table. */
export const HARMONY_LUCK: DrawSource = 9;
export const HARMONY_DRAW_JUMP = 246;
/** Asks for so many draws. */
export const HARMONY_DRAWS_CONDITION = 118;
/** Its line of target packs. */
export const HARMONY_TARGETS = 2;
export const HARMONY_TICKET = 300133150;

export const HarmonyPage = { Draw: 0, Charge: 1, Treasure: 2 } as const;
export const HARMONY_BANNER = { charge: 83, treasure: 33184 } as const;

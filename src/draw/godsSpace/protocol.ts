import type { DrawSource } from "@/draw/shared/protocol";

/** Its row of the luck table. */
export const GODS_LUCK: DrawSource = 16;
export const GODS_TICKET = 300133160;
/** The link to the draw. */
export const GODS_DRAW_JUMP = 32552;

export const GodsDrawPage = { Draw: 0, Charge: 1, Treasure: 2 } as const;
export const GODS_BANNER = { charge: 130, treasure: 131 } as const;

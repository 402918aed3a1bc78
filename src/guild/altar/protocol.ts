import { push, request } from "@/core/net/messages";
import type { DrawSource } from "@/draw/shared/protocol";

export const ALTAR_SWITCH = 31820;

/** Leads to the altar. */
export const ALTAR_JUMP = 31821;

/** Results and refusals of the altar go by this number, above those of the luck table. */
export const ALTAR_SOURCE: DrawSource = 131;

export const ALTAR_DRAW = 42;

export interface AltarInfo {
  /** The present step, from 1. */
  cs?: number;
  /** Today's draws. */
  used?: number;
  /** The slots that a draw has just won, when this answers one. */
  drawn?: number[];
}

export const AltarPush = { info: push<AltarInfo>(1021) };

/** Turns the altar to the next step that the guild's level has opened, and from the last to the first. */
export const AltarRequest = { turn: request(31821) };

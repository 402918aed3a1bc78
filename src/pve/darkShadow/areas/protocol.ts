import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { Portrait } from "@/social/people/PersonCard";

/** The scene type of the duel with the king. */
export const KING_SCENE = 16;

/** The areas of the map: the harmony draw, the harmony boss, and the camps of five chapters. */
export const ShadowArea = { Draw: 1, Boss: 2, FirstCamp: 3 } as const;

/** The function behind each area, which also wears its seal. */
export const AREA_SWITCHES: Readonly<Record<number, number>> = {
  1: 470,
  2: 475,
  3: 471,
  4: 472,
  5: 473,
  6: 474,
  7: 487,
};
/** What the cleared camps put out. */
export const OUTPUT_SWITCH = 488;

export const CAMP_CHAPTERS = 5;
/** The camps of a chapter lie so many areas further on. */
export const CAMPS_BEFORE = ShadowArea.FirstCamp - 1;

export const ShadowCondition = {
  /** Whether the dark shadow is activated. */
  Activated: 89,
  /** The camps that are cleared. */
  Camps: 134,
  /** The fairies that are gained. */
  Fairies: 32430,
} as const;

/** The links to the dark shadow. */
export const SHADOW_JUMP = 32430;

export interface ShadowInfo {
  /** Whether the player has activated the dark shadow. */
  io: number;
  /** The server second of the last challenge; 0 before any. */
  ct: number;
  /** The floors behind the player, by camp. */
  pd: Record<number, number>;
  /** When the output of a camp was last collected, in server seconds. */
  lgt: Record<number, number>;
}

/** Whoever rules the dark shadow, if anybody does. */
export interface ShadowKing extends Partial<Portrait> {
  /** The challengers that he has beaten. */
  oc: number;
}

export const ShadowPush = {
  info: push<ShadowInfo>(1195),
  king: push<ShadowKing>(1196),
  /** The answer to a challenge, with the king's copy. */
  duel: push<{ result: number; king?: RobotPayload }>(1197),
};

export const ShadowOp = {
  Activate: 1,
  Ask: 2,
  Challenge: 3,
  /** The value is 1 for a victory and 2 for a defeat. */
  Report: 4,
  /** The value is a camp, or 0 for all. */
  Collect: 5,
  /** Clears the next floor of a camp by power alone. */
  KnockOut: 6,
  AskForKing: 8,
} as const;

export const ShadowRequest = { act: request<[op: number, value?: number]>(1089) };

import { push, request } from "@/core/net/messages";
import type { SkillsCast, StatRow } from "@/pvp/battleground/protocol";

/** The scene type of its map. */
export const WAR_SCENE = 88;
export const WAR_SWITCH = 440;
export const WAR_JUMP = 32_680;

export const WarState = { Over: 0, SignUp: 1, Closed: 2, Open: 3 } as const;

export interface WarInfo {
  /** A `WarState`, and the server second at which it ends. */
  state: number;
  time: number;
  join: boolean;
  /** The entries used. */
  count: number;
  /** The server second at which the ranking closes. */
  rtime: number;
}

/** The war as the player's map shows it. The first five come from the server. */
export interface WarMapInfo {
  camp: number;
  score_1: number;
  score_2: number;
  score: number;
  /** The claimed stages, as bits from 0. */
  stage: number;
  /** The bought skills that wait to be cast, in their order. */
  skills: number[];
  /** When each skill's cooldown began, on the frame clock. */
  skillcd: Record<number, number>;
  /** Who has hit the player, and when. */
  atkSelfDict: Record<number, number>;
  /** What the conditions 86 and 87 count. */
  ckc: number;
  cjc: number;
}

export const WarPush = {
  info: push<Partial<WarInfo>>(32680),
  map: push<Partial<Omit<WarMapInfo, "skillcd">> & { cast?: SkillsCast }>(32681),
  score: push<Partial<WarMapInfo>>(32682),
  /** A bought skill joins those that wait. */
  skill: push<{ skill: number }>(32683),
  /** The way to the battle is open. */
  enter: push<{ mapId: number }>(32684),
};

export const WarOption = { Info: 1, SignUp: 2, ClaimStage: 3, Stats: 4, BuySkill: 5, Enter: 6 } as const;

export const WarRequest = { act: request<[option: number, value?: number]>(32680) };

/** How the war went, in the result of its map. */
export interface WarResult {
  /** The scores of the two camps. */
  scores: readonly [red: number, blue: number];
  /** The best first. */
  rows: readonly StatRow[];
  /** The player's own row, and its place from 1. */
  own?: StatRow;
  place: number;
}

declare module "@/world/map/protocol" {
  interface MapResult {
    war?: WarResult;
  }
}

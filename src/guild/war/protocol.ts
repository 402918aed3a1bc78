import { push, request } from "@/core/net/messages";
import type { Formation, SquadMember } from "../formation/protocol";

export const WarPhase = { SignUp: 1, Matched: 2, Battle: 3, Over: 4 } as const;

/** A guild in the war. Without an `id`, there is none yet. */
export interface WarSide {
  id?: number;
  n?: string;
  badge?: number;
  /** Its level, and the strength with which it fights. */
  sl?: number;
  hp?: number;
  lefthp?: number;
  /** Its fighters, by `memberKey`, and the keys of each squad in their order. */
  t?: Record<string, SquadMember>;
  tp?: Record<string, number[]>;
}

export interface WarFlags {
  /** The guild has signed up; it takes part in the battle; its battle is over. */
  si?: boolean;
  join?: boolean;
  w?: boolean;
  /** How the battle that is over has ended for it. */
  won?: boolean;
}

export interface WarHistory {
  /** The names and the numbers of both guilds. */
  rn1: string;
  rm1: number;
  rn2: string;
  rm2: number;
  rt: number;
  /** 1 for a victory. */
  rr: number;
}

export interface WarPhaseRecord {
  /** A `WarPhase`, and the server second at which it ends. */
  s?: number;
  t?: number;
  r?: WarHistory[];
}

export interface WarSkillRecord {
  /** When each skill is ready again, in server milliseconds. */
  skill?: Record<string, number>;
  /** The player's `FighterState`. */
  iss?: number;
  /** The skill that the player has just cast; 0 for news of the state. */
  jt?: number;
}

/** Somebody fells one foe after the other. */
export interface KillStreak {
  count: number;
  aname?: string;
  asex?: number;
  ahead?: number;
  dname?: string;
  dsex?: number;
  dhead?: number;
}

export interface WarKiller {
  uid: number;
  name: string;
  kc?: number;
}

/** By guild id. */
export type KillList = Record<string, WarKiller[]>;

/** The best fighter of a war. */
export interface BestFighter {
  pd?: number;
  name?: string;
  head?: number;
  hfrm?: number;
  sex?: number;
  vip?: number;
  kc?: number;
}

declare module "@/world/map/protocol" {
  interface MapResult {
    mvp_player?: BestFighter;
  }
}

/** A battle of the war, as one of its guilds sees it. */
export interface WarBattle extends Formation {
  /** The server second at which it ends at the latest. */
  e?: number;
}

export const GuildWarPush = {
  war: push<WarFlags & { s1?: WarSide; s2?: WarSide }>(1096),
  phase: push<WarPhaseRecord>(1097),
  battle: push<WarBattle>(1098),
  streak: push<KillStreak>(1100),
  kills: push<KillList>(1101),
  skills: push<WarSkillRecord>(1102),
  /** What both sides have left, in per mille, the player's own first. */
  strength: push<[own: number, foe: number]>(32000),
};

/** Operations of `GuildRequest.operate`. */
export const GuildWarOp = { SignUp: 54, Join: 55, Refresh: 56, Kills: 57, Leave: 60, History: 61 } as const;

export const GuildWarRequest = {
  skill: request<[null, skill: number, 0, 0]>(25008),
};

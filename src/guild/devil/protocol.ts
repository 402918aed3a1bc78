import { push, request } from "@/core/net/messages";
import type { Formation, SquadMember } from "../formation/protocol";

export const DevilStep = { SignUp: 1, Battle: 2, Over: 3 } as const;

/** The box of the guild, for each member who has a squad. */
export const BoxState = { None: 0, Claimable: 1, Claimed: 2 } as const;

/** How the hunt for demons stands for the player's guild. */
export interface FKDWarInfo {
  /** A `DevilStep`, and the server second at which it ends. */
  step?: number;
  time?: number;
  /** The guild has signed up. */
  si?: boolean;
  /** By squad, its members in their order. */
  tp?: Record<string, SquadMember[]>;
  /** The camp is being fought for, and can be entered. */
  bs?: boolean;
  /** The battles that the guild can still begin. */
  count?: number;
  /** A `BoxState`. */
  kd?: number;
  /** The felled demons that the player has not been paid for. */
  kill?: number;
  /** What the leader has written for the members. */
  msg?: string;
}

/** The fight in the guild's camp. */
export interface FKDBattleInfo extends Formation {
  /** The server second at which it ends. */
  e?: number;
  /** By skill, the server time in milliseconds at which it is ready again. */
  skill?: Record<string, number>;
  /** The player's `FighterState`. */
  iss?: number;
  /** The demons felled so far. */
  kill?: number;
  /** The server second at which the demon casts its skill. */
  st?: number;
}

/** What a member has done in the camp. */
export interface CampFighter {
  uid: number;
  /** The place by damage, and the power. */
  r: number;
  c: number;
  /** The damage. */
  d: number;
  n: string;
  /** A `FighterState`. */
  s: number;
}

export interface FKDBattleDetail {
  fighters?: CampFighter[];
}

/** Operations of `DevilPush.camp`. */
export const CampNews = { Entry: 1, Kills: 4, Fighters: 5 } as const;

export const DevilPush = {
  war: push<FKDWarInfo>(1206),
  battle: push<FKDBattleInfo>(1208),
  camp: push<{ op: number; p1?: number; p3?: FKDBattleDetail }>(1209),
};

/** Operations of `DevilRequest.act`. */
export const DevilOp = {
  SignUp: 1,
  Join: 2,
  Start: 3,
  BuyStart: 4,
  ClaimKills: 5,
  Message: 6,
  ClaimBox: 7,
  /** Asks those who may begin the battle to do so. */
  Call: 8,
  /** Two members of squads change places. */
  Swap: 9,
} as const;

/** Operations of `DevilRequest.camp`. */
export const CampOp = { Enter: 1, Skill: 3 } as const;

export const DevilRequest = {
  act: request<[op: number, a?: number | string, b?: number, c?: number]>(1095),
  camp: request<[op: number, guild: number, skill?: number]>(12043),
};

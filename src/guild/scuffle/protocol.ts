import { push, request } from "@/core/net/messages";
import type { SkillsCast } from "@/pvp/battleground/protocol";

/** The scene type of its map. */
export const SCUFFLE_SCENE = 101;
export const SCUFFLE_SWITCH = 541;
export const SCUFFLE_JUMP = 32_060;

/** How the player and the guild stand in the present scuffle. */
export interface ScuffleStanding {
  score: number;
  /** The claimed stages of the score, as bits from 0. */
  stage: number;
  /** The guardians that the guild has felled. Each lets its blows at the others take one life more. */
  buff: number;
}

/** All that the server knows of the player's present scuffle, or of the last one. */
export interface ScuffleInfo extends ScuffleStanding {
  isOver: boolean;
  /** Whether the player has been there. */
  joined: boolean;
  /** The bought skills that wait to be cast, in their order. */
  skills: number[];
  cast: SkillsCast;
  /** The foes felled and the scuffles fought in all. */
  ckc: number;
  cjc: number;
}

export interface PlayerBuff {
  /** The foes felled since the last fall, as far as they count. Each makes the player's blows stronger. */
  streak: number;
}

/** What a fighter has done. */
export interface FighterStat {
  u: number;
  n: string;
  /** The guild's name and id. */
  fn?: string;
  c: number;
  buff: number;
  /** The foes felled, and those of them felled beside a guardian's place that the guild has taken. */
  k: number;
  h: number;
  s: number;
}

/** What a guild has done. */
export interface GuildStat {
  name: string;
  familyId: number;
  buff: number;
  score: number;
}

export const ScufflePush = {
  /** It replaces what was known: on arrival, as a scuffle begins or ends, and after a change of guild. */
  info: push<ScuffleInfo>(1289),
  /** By boss the name of the guild that has felled it. */
  bossRecord: push<Record<number, string>>(1290),
  /** The best first. */
  guildStats: push<GuildStat[]>(1291),
  skill: push<{ id: number }>(1292),
  score: push<ScuffleStanding>(1293),
  fighterStats: push<FighterStat[]>(1294),
  playerBuff: push<PlayerBuff>(1296),
  /** The way to the arena is open. */
  enter: push<{ mapId: number }>(32060),
};

export const ScuffleOp = { ClaimStage: 1, Enter: 2, Stats: 3, BossRecord: 4 } as const;

export const ScuffleRequest = { operate: request<[op: number, a?: number, b?: number]>(22_134) };

/** How the scuffle has ended for the player's guild: its name, its leader, its badge and its rank. */
export interface ScuffleResult {
  familyn: string;
  name: string;
  badge: number;
  r: number;
  /** The scores of the guild and of the player. */
  total: number;
  own: number;
}

declare module "@/world/map/protocol" {
  interface MapResult {
    scuffle?: ScuffleResult;
  }
}

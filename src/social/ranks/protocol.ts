import { push, request } from "@/core/net/messages";
import type { PersonCard } from "@/social/people/PersonCard";
import type { RankType } from "./RankType";

/** One place of a list as it is sent: a person's card, or a guild. An empty place has no `uid`. */
export interface RankEntry extends Partial<PersonCard> {
  score: number;
  /** What the guild wears, in a list of guilds or one that names those of its players. */
  badge?: number;
  /** How often the first place has been worshipped. */
  bworship?: number;
  /** Models of the companions that stand beside a first place. */
  sj?: Record<string, string>;
  /** Shown in place of the power. */
  yn?: string;
  /** The two who gave the most to this entry. */
  rankBoss?: Contributor[];
}

export type Contributor = Pick<PersonCard, "name" | "sex" | "head" | "hfrm" | "vip" | "svip"> & { score: number };

export interface RankPayload {
  type: RankType;
  /** The player's own score and place; the place is 0 outside the list. */
  score?: number;
  order?: number;
  lastname?: string;
  lastscore?: number;
  lastsort?: number;
  name?: string;
  number?: number;
  main?: number;
  /** In the order of places. */
  rank?: RankEntry[];
}

/** The player's place of the last period, and whether its reward has been claimed. */
export interface LastPlace {
  place: number;
  claimed: boolean;
  /** Where the rewards change with the season. */
  season?: number;
}

/** The player's way through the glorious deeds of a list. */
export interface GloriousInfo {
  type: RankType;
  score: number;
  /** The milestones that have been claimed. */
  got: number[];
}

/** Who first reached the milestones of a list. */
export interface GloriousList {
  type: RankType;
  first: Record<number, string>;
}

/** One of the places that a login pop shows: the first three, and the player's own. The keys are short, as every player gets them with each login. */
export interface LoginPlace {
  u?: number;
  n: string;
  s?: number;
  r: number;
  x: number;
  f: number;
  h?: number;
  v: number;
  fn?: string;
  type?: RankType;
  /** 1 for the player's own place, or that of his guild. */
  me?: number;
}

/** Tables by rank type, for the modes that bring views of their own. */
type RankTables = Record<string, unknown>;

export const RankPush = {
  list: push<RankPayload>(18),
  general: push<RankTables>(109),
  firstPlaces: push<RankTables>(524),
  equipment: push<RankTables>(608),
  guildBoss: push<RankPayload>(905),
  worship: push<Record<string, number>>(920),
  gloriousInfo: push<GloriousInfo>(1120),
  crossGloriousInfo: push<GloriousInfo>(1260),
  gloriousList: push<GloriousList>(1121),
  crossGloriousList: push<GloriousList>(1261),
  login: push<Record<string, LoginPlace[]>>(1176),
  lastList: push<RankPayload>(1278),
  /** The stages of the war bands' lists are deeds as well, each for one season. */
  battleStages: push<Record<string, GloriousList>>(1280),
  myBattleStages: push<Record<string, GloriousInfo>>(1281),
  lastPlaces: push<Record<string, LastPlace>>(31757),
};

export const GloriousOp = { Claim: 1, Ask: 2 } as const;
export const BattleStageOp = { Ask: 1, Claim: 2 } as const;

export const RankRequest = {
  list: request<[type: RankType]>(31750),
  glorious: request<
    [op: typeof GloriousOp.Ask, type: RankType] | [op: typeof GloriousOp.Claim, type: RankType, value: number]
  >(31751),
  crossServer: request<[type: RankType, ...extra: number[]]>(31752),
  bigCross: request<[type: RankType, guild?: number]>(31753),
  battleStage: request<[op: number, type: RankType, value?: number]>(31754),
  worship: request<[type: RankType]>(31755),
  claimLast: request<[type: RankType]>(31756),
  lastList: request<[type: RankType]>(31758),
};

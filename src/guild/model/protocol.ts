import { push, request } from "@/core/net/messages";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";
import type { CollegeChange } from "./college";
import type { HunterChange } from "./hunter";

declare module "@/social/people/PersonCard" {
  interface PersonCard {
    /** The guild's id, and the position held there; absent without one. */
    familyid?: number;
    pd?: number;
  }
}

export interface GuildMember extends Portrait {
  cap: number;
  /** 1 while online. */
  ol: number;
  offlinetime: number;
  /** The position. */
  pd: number;
  /** What the member has done for the guild. */
  stfd: number;
}

export interface Applicant extends Omit<Portrait, "uid"> {
  au: number;
  cap: number;
}

/** A guild as others see it. */
export interface GuildSummary {
  id: number;
  n: string;
  /** The level. */
  g: number;
  /** The leader's name and SVIP grade. */
  name: string;
  svip: number;
  /** What the guild has built up. */
  swd: number;
  members: number;
  /** The power of all members. */
  cap: number;
  badge?: number;
  /** The player has applied. */
  applied: boolean;
}

/**
 * The player's guild, and the player's place in it. A feature adds its fields, as optional ones, and fills them with
 * `guildInfo` on the server.
 */
export interface GuildRecord {
  /** 0 or absent without a guild. */
  id?: number;
  n?: string;
  g?: number;
  /** What has been built up, from which the level follows. */
  built?: number;
  /** The player's position. */
  pd?: number;
  /** The leader's name. */
  name?: string;
  /** The notice. */
  fmb?: string;
  mlist?: GuildMember[];
  /** The guilds to choose from. */
  fl?: GuildSummary[];
  /** The badge in use, and all that the guild owns. */
  badge?: number;
  bapos?: number[];
  /** The beast's stage, its experience in all, and its power. */
  fma?: number;
  sme?: number;
  fcap?: number;
  /** The worshipped member, and whether one was chosen today. */
  swu?: number;
  swst?: boolean;
  /** Beast experience by cycle, with the keys of the present and the last one; and the first one that counts for the player. */
  med?: Record<string, number>;
  melcf?: number;
  /** Above 0 for those who were members in the last cycle. Either egg of that cycle is 1 once it is taken. */
  melc?: number;
  mes_1?: number;
  mes_2?: number;
}

/** What the player has done today for the guild's beast. */
export interface GuildTasks {
  /** The beast's experience from the player's tasks. */
  gz: number;
  /** The boxes taken for it, a bit each. */
  jz: number;
}

/** How a battle of the guild has ended. */
export interface GuildBattleResult {
  type?: number;
  result?: number;
  /** What was won, by goods id. */
  item?: Record<string, number>;
  atk?: number;
  def?: number;
}

/** How an operation ended. Some are said by the features that work within the guild. */
export const GuildResult = {
  NameTaken: 1,
  Applied: 2,
  Full: 3,
  AlreadyApplied: 4,
  HasGuild: 5,
  NoGuild: 6,
  Left: 7,
  NameForbidden: 8,
  Appointed: 9,
  Removed: 10,
  WasRemoved: 11,
  HandedOver: 12,
  Dissolved: 13,
  Accepted: 14,
  Refused: 15,
  LeaderMustStay: 16,
  Cooldown: 17,
  NoticeSaved: 18,
  Smelted: 19,
  DepotGift: 20,
  DepotGiftFailed: 21,
  WorshipChanged: 22,
  Donated: 23,
  Outdated: 24,
  Upgraded: 25,
  BidPlaced: 26,
  ExchangesUsed: 27,
  Silent: 28,
  NothingFits: 29,
} as const;

export const GuildPush = {
  /** Those who want to join, for the officers. */
  applicants: push<Applicant[]>(756),
  /** The fields that changed; all of them at login. Without an `id`, the player is in no guild. */
  info: push<GuildRecord>(757),
  result: push<number>(758),
  list: push<GuildSummary[]>(759),
  /** Members who have changed, such as by coming online. */
  members: push<GuildMember[]>(763),
  battleResult: push<GuildBattleResult>(768),
  /** One member's figure. */
  figure: push<GuildFigure>(958),
  /** The name of the new leader. */
  leaderChanged: push<{ name: string }>(1025),
  collegeUpgrades: push<CollegeChange>(1060),
  collegeElements: push<CollegeChange>(1061),
  collegeStars: push<CollegeChange>(1062),
  /** The player's grade in each line of the beast's blood, by son type. */
  blood: push<Record<string, number>>(854),
  tasks: push<GuildTasks>(31845),
  hunter: push<HunterChange>(1064),
};

/** The parts of a member's figure. */
export type GuildFigure = Pick<PersonCard, "uid" | "sex" | "b" | "w" | "wing" | "mask" | "m">;

/** The operations of `GuildRequest.operate`. Other features name theirs beside their own messages. */
export const GuildOp = {
  Found: 1,
  Decide: 4,
  Badge: 8,
  Rename: 11,
  RaiseBeast: 12,
  List: 13,
  Refresh: 30,
  Invite: 45,
} as const;
export const FoundingKind = { Normal: 0, Premium: 1 } as const;

export const GuildRequest = {
  operate:
    request<[op: number, first?: number | null, second?: number | null, third?: string | readonly number[] | null]>(
      31800,
    ),
  apply: request<[guildId: number]>(31801),
  leave: request(31802),
  remove: request<[uid: number]>(31803),
  appoint: request<[uid: number, position: number]>(31804),
  handOver: request<[uid: number]>(31805),
  notice: request<[text: string]>(31806),
  figure: request<[uid: number]>(31807),
  college: request<[kind: number, sonType: number]>(31840),
  collegeElement: request<[sonType: number]>(31841),
  collegeStar: request<[sonType: number, position: number]>(31842),
  blood: request<[sonType: number]>(31843),
  egg: request<[egg: number]>(31844),
  taskBox: request<[box: number]>(31845),
};

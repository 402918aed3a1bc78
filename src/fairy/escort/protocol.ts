import { push, request } from "@/core/net/messages";
import type { RevengeRecord } from "@/pvp/shared/revenge/rules";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";

export const ESCORT_JUMP = 32480;
/** Gives one more escort, and what tells its effect apart from those of other tickets. */
export const ESCORT_TICKET = 500_401_400;
export const ESCORT_TICKET_KIND = 32480;
/** Chooses the star of the next box anew. */
export const STAR_TOKEN = 324_800_001;

/** The key of the player's own box among all that travel. */
export const OWN_BOX = "bp_0";

/** Heaven's convoy has no owner with an id. */
type Owner = Partial<Pick<Portrait, "uid">> & Omit<Portrait, "uid"> & Pick<PersonCard, "cap" | "vip">;

export interface EscortBox extends Partial<Owner> {
  /** Its star, from 1 to 4. */
  qua: number;
  /** The server second at which it arrives; 0 before it has set out. */
  et: number;
  /** 1 once it has arrived. */
  bq?: number;
  /** How often it has been robbed. */
  robbed: number;
  /** The number of its key, as the screen counts them. */
  index?: number;
}

export const EscortLogType = { Robbed: 1, Repelled: 2, Looted: 3, Failed: 4, Mocked: 5 } as const;
/** Those that the player has won, and may mock the other for. */
export const WON_LOGS: readonly number[] = [EscortLogType.Repelled, EscortLogType.Looted];

/** A robbery that the player has suffered or tried, or what somebody made of it afterwards. */
export interface EscortLog {
  /** The server second. */
  rt: number;
  /** An `EscortLogType`. */
  type: number;
  foe: Portrait;
  qua: number;
  /** The player has got even for it, or has mocked the other. */
  answered?: boolean;
}

/** What everybody hears of: 1 for a precious box that has arrived, 2 for one that was robbed. */
export interface EscortNews {
  type: number;
  uid: number;
  name: string;
}

export interface YaoChiInfo {
  /** The boxes on the screen: the player's own, and those of others. */
  csb: Record<string, EscortBox>;
  /** Heaven's convoy; nobody owns it. */
  ei: EscortBox | null;
  /** What has happened to the player, by number. */
  rk: Record<string, EscortLog>;
  /** Somebody has gone for the player's box since the player last read of it. */
  unread: boolean;
  news: EscortNews[];
  revenge: RevengeRecord;
  /** Of today: changes of the boxes on the screen, escorts bought, and convoys called. */
  looked: number;
  bought: number;
  called: number;
  /** Today's score, and the stages claimed for it, a bit each. */
  score: number;
  stages: number;
}

/** The kinds of counts: what is left today. */
export const EscortCount = { Robberies: 1, Escorts: 3 } as const;
export type YaoChiNumInfo = Record<string, { count: number }>;

export interface RobberyResult {
  won: boolean;
  foe: Owner;
  /** By goods. */
  item: Record<string, number>;
}

export const YaoChiPush = {
  info: push<Partial<YaoChiInfo>>(1065),
  counts: push<YaoChiNumInfo>(1136),
  robbery: push<RobberyResult>(32480),
};

export const EscortOp = {
  Ask: 1,
  Start: 2,
  Claim: 3,
  ChooseStar: 4,
  Hurry: 5,
  Look: 6,
  Rob: 7,
  RobConvoy: 8,
  CallConvoy: 9,
  Buy: 10,
  Stage: 11,
  Revenge: 12,
  Read: 13,
  Mock: 14,
} as const;

export const YaoChiRequest = {
  /** The meaning of `b` and `c` depends on the `EscortOp`. A look names the price that the player has agreed to. */
  act: request<[op: number, b: number | null, _: null, c: number | null]>(1000),
};

import type { GoodsAmount } from "@/core/goods/goodsList";
import { push, request } from "@/core/net/messages";
import type { CardGoods, ChallengeCounts, RunChange } from "@/pve/fallFairy/protocol";
import type { Portrait } from "@/social/people/PersonCard";
import type { RelayForm, TrialRecords } from "./modeRecords";

declare module "@/social/ranks/protocol" {
  interface RankEntry {
    /** In a list of war bands: the band, whose captain the entry names. */
    tn?: string;
    tbadge?: number;
  }
}

/** A member, somebody who wants to join, or somebody to invite. Members' names carry the server's prefix and a point. */
export interface BandMember extends Portrait {
  vip: number;
  cap: number;
  /** 1 while online. */
  ol: number;
  /** Whether he is a miner of the black factory, and can join no band. */
  bound?: boolean;
}

export interface BandCandidate extends BandMember {
  /** 1 once invited. */
  status?: number;
}

/** The player's own band, and what is the player's own in it. */
export interface BandRecord {
  /** 0 or absent without a band. */
  ti?: number;
  tn?: string;
  /** The captain. */
  li?: number;
  tl?: Record<string, BandMember>;
  /** The server second at which the season ends, and the season's number. */
  et?: number;
  period?: number;
  badge?: number;
  /** All that the band has earned, from which its grade follows, and what it has earned this season. */
  merit?: number;
  score?: number;
  /** On how many days members have come this season. */
  signs?: number;
  /** The deeds whose reward the player has claimed. */
  rr?: number[];
}

/** A band as others see it. */
export interface BandCard {
  ti: number;
  tn: string;
  badge: number;
  /** The captain's name. */
  ln: string;
  /** How many members there are, and their power. */
  mn: number;
  allcap: number;
  /** The player has applied. */
  applied?: boolean;
}

/** Something that happened in the band; the text is "btrc_" and the type. */
export interface BandEvent {
  time: number;
  type: number;
  name: string;
  ot?: string | number;
}

/** A deed that the band has done. */
export interface BandDeedRecord {
  fnt: number;
  /** Rich text. */
  tft: string;
  taskId?: number;
  /** The reward key of its box. */
  pid?: string;
}

/** The guardian beast, which the band owns; the rewards taken are the player's. */
export interface BeastRecord {
  grade?: number;
  /** The points that raise the stars of the four gods' skins. */
  sic?: number;
  /** By son type: the star, and the server second at which the skin is gone. */
  ext?: Record<string, { s: number; e: number }>;
  /** The skin that is worn; 0 for the beast's own look. */
  ggs?: number;
  /** The grades whose reward the player has taken. */
  got?: number[];
}

/** The player's way through the expedition. `ep` is the band's, all else the player's own. */
export interface ExpeditionRecord {
  /** Layers passed, and those whose rewards were drawn. */
  ep?: number;
  el?: number;
  /** Challenges left, and bought. */
  ecc?: number;
  ebc?: number;
  /** What the player can do to a boss in one fight, and that as a percentage of the next one's life; 0 unless it can be swept. */
  damage?: number;
  per?: number;
  chapter?: number;
  /** The server second at which it opens. */
  st?: number;
}

/** The band's draw: the preview set in use, the prizes won by set, and the count to the next great one. */
export interface BandDrawRecord {
  index?: number;
  got?: Record<string, number[]>;
  last?: number;
}

export const BandPush = {
  /** The fields that changed; all of them at login. Without a `ti`, the player is in no band. */
  info: push<BandRecord>(32100),
  creation: push<{ n1?: number }>(32101),
  list: push<BandCard[]>(32102),
  /** Those who want to join. Only the captain hears of them. */
  applicants: push<BandMember[]>(32103),
  candidates: push<BandCandidate[]>(32104),
  /** The bands that invite the player. */
  invitations: push<BandCard[]>(32105),
  events: push<BandEvent[]>(32106),
  deeds: push<BandDeedRecord[]>(32107),
  beast: push<BeastRecord>(32108),

  trialCounts: push<ChallengeCounts>(32110),
  trialRecords: push<TrialRecords>(32111),
  /** The state of the run on the map. The fall-fairy model keeps it. */
  trialLevel: push<RunChange>(32112),
  /** The cards' goods by quality, and the score item. */
  trialResult: push<{ cards: CardGoods; score?: GoodsAmount }>(32113),
  relayForm: push<RelayForm>(32114),
  relayFallen: push<number[]>(32115),
  relayCounts: push<Record<string, number>>(32116),
  expedition: push<ExpeditionRecord>(32117),
  draw: push<BandDrawRecord>(32118),
};

/** The operations of `BandRequest.operate`. */
export const BandOp = {
  Refresh: 1,
  Found: 2,
  Apply: 3,
  Invite: 4,
  Decide: 5,
  Answer: 6,
  Leave: 7,
  Remove: 8,
  HandOver: 9,
  Rename: 10,
  Badge: 11,
  List: 12,
  Candidates: 14,
  RaiseBeast: 15,
  WearSkin: 16,
  BeastReward: 17,
  Events: 20,
  Deeds: 21,
  DeedReward: 22,
  RaiseSkin: 23,
  Creation: 25,
} as const;

export const ExpeditionOp = { Claim: 1, Buy: 4, Sweep: 5, Refresh: 6 } as const;
export const RelayOp = { Refresh: 1, Match: 2 } as const;
export const TrialOp = {
  Refresh: 2,
  Buy: 3,
  /** Leads the team in; a player without one goes with the residents of the band. */
  Challenge: 4,
  /** Whether the player spends a challenge and gets cards for it, or only helps. */
  Stake: 5,
  /** The captain turns a team that has gathered to another difficulty. */
  Turn: 6,
} as const;

export const BandRequest = {
  operate: request<[op: number, first?: number | null, second?: number | null, text?: string]>(32100),
  expedition: request<[op: number, count?: number]>(32101),
  trial: request<[op: number, first?: number]>(32102),
  relay: request<[op: number, first?: number]>(32103),
};

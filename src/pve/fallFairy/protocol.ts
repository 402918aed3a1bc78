import type { GoodsAmount } from "@/core/goods/goodsList";
import { push, request } from "@/core/net/messages";
import type { Portrait } from "@/social/people/PersonCard";

/** The switch of the dungeon, and the link to it. */
export const FALL_FAIRY_SWITCH = 458;
export const FALL_FAIRY_JUMP = 32_390;

/** The line of target packs that its layers earn. */
export const FALL_FAIRY_TARGETS = 11;

/** Measure the layers cleared in all, and the most on one difficulty. */
export const LAYERS_CONDITION = 115;
export const BEST_LAYER_CONDITION = 116;

/** The challenges of a day, those bought and those used. */
export interface ChallengeCounts {
  ic?: number;
  bc?: number;
  uc?: number;
}

/** How the player stands with the dungeon. A push has only what changed. */
export interface FallFairyInfo extends ChallengeCounts {
  /** The highest difficulty that is open. */
  diff?: number;
  /** Who was the first to climb to the top, by the difficulty's map. */
  first?: Record<number, Omit<Portrait, "svip">>;
  /** The layers cleared in all, and the most on each difficulty. */
  napc?: number;
  td?: Record<string, number>;
}

/** The damage that somebody has done. */
export interface DamageRow {
  n: string;
  s: number;
}

/** A run through the layers, as far as it has changed. */
export interface RunChange {
  /** The layers cleared. */
  level?: number;
  /** The evaluation, from which the grade follows. */
  eva?: number;
  score?: number;
  /** The seconds that it has taken, and the server second from which its end is counted. */
  utime?: number;
  etime?: number;
  /** A skill that was bought. */
  skill?: number;
  /** Best first. */
  rank?: DamageRow[];
}

export interface TeamInvitation {
  tid: string;
  /** Who invites, and the map that the team is for. */
  name: string;
  mapid: number;
}

/** The cards' goods by quality. */
export type CardGoods = Record<string, GoodsAmount[]>;

export const FallFairyPush = {
  info: push<FallFairyInfo>(1181),
  chat: push<{ cnn: string; cc: string; cuid: number }>(1182),
  invitation: push<TeamInvitation>(1183),
  /** The team goes in, or these members are not free. */
  entry: push<{ es?: number; list?: string[] }>(1191),
  run: push<RunChange>(1192),
  result: push<CardGoods>(1193),
};

export const FallFairyOp = {
  Refresh: 1,
  Buy: 2,
  /** The captain leads the team in. */
  Challenge: 3,
  /** Whether the player spends a challenge and gets cards for it, or only helps. */
  Stake: 4,
  Say: 5,
  /** Founds a team for a difficulty's map. */
  Form: 6,
  /** Tells the world that the team has room. */
  Shout: 7,
} as const;

/** The kind of show by which a line in the chat calls to a team; its `p2` is the difficulty. */
export const TEAM_CALL = 14;

export const FallFairyRequest = {
  operate: request<[op: number, value?: number | string]>(1078),
  damageRank: request<[_: null]>(10_010),
  buySkill: request<[_: null, skillId: number]>(10_015),
  revive: request<[_: null]>(10_016),
};

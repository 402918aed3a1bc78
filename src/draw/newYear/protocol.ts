import { push, request } from "@/core/net/messages";

/** The luck type of its draw. */
export const NEW_YEAR_LUCK = 15;

/** The mark of a player who has been to the present edition. */
export const NEW_YEAR_CLICK = 14;

/** The pages of the hub, in the order of their tabs. */
export const NewYearTab = { Draw: 0, Hunter: 1, Trial: 2, Camp: 3, Shop: 4, Rebate: 5, BossRebate: 6 } as const;
export type NewYearTab = (typeof NewYearTab)[keyof typeof NewYearTab];

/** The pages of the draw. */
export const DrawSubTab = { Draw: 0, Tasks: 1 } as const;

export const NewYearSwitch = {
  Main: 546,
  Draw: 547,
  Hunter: 548,
  Trial: 549,
  Camp: 550,
  Shop: 551,
  Rebate: 552,
} as const;

export const RebateKind = { Jade: 1, Bosses: 2 } as const;
export type RebateKind = (typeof RebateKind)[keyof typeof RebateKind];

/** The opening gift. Before the event it cannot be had. */
export const GiftStatus = { Closed: 0, Claimable: 1, Claimed: 2 } as const;
export type GiftStatus = (typeof GiftStatus)[keyof typeof GiftStatus];

export interface NewYearInfo {
  /** The number of the edition. */
  c: number;
  /** In server seconds. Between two editions these are the next one's. */
  st: number;
  et: number;
  /** The opening gift. */
  g: GiftStatus;
  /** The floors of the camp that have been cleared. */
  f: number;
}

/** Draws or kills of this edition, and the ids of the rewards claimed for them. */
export interface NewYearDraws {
  n: number;
  b: readonly number[];
}
export interface NewYearHunt extends NewYearDraws {
  /** The boss's hit points. */
  hp: number;
}

export const NewYearPush = {
  info: push<NewYearInfo>(1298),
  draws: push<NewYearDraws>(1300),
  hunt: push<NewYearHunt>(1302),
};

export const BoxOp = { Claim: 1, OpeningGift: 2 } as const;
export const HunterOp = { Claim: 1, Hunt: 2 } as const;
const SWEEP = 1;

export const NewYearRequest = {
  camp: request<[op: typeof SWEEP, mapId: number]>(1141),
  box: request<[op: typeof BoxOp.Claim, tid: number] | [op: typeof BoxOp.OpeningGift]>(1142),
  hunter: request<[op: typeof HunterOp.Claim, tid: number] | [op: typeof HunterOp.Hunt]>(1143),
};

/** Its tasks count the jade that is spent while they run. */
export const NewYearTask = { SpendJade: 33161 } as const;

import { push, request } from "@/core/net/messages";

declare module "@/core/player/PlayerRecord" {
  interface PlayerRecord {
    /** Set once the player has asked the host to tell them when the income is full. */
    wsp?: number;
  }
}

/** What has been earned since `r_t`, a second of the server's clock. */
export interface OfflineRecord {
  r_t: number;
  gp: number;
  gold?: number;
  /** Fairyism. */
  faiCount: number;
  /** Pieces of equipment. */
  eq: number;
  aura?: number;
  /** Bags of material, one field for each `IncomeBag`. */
  edlt?: number;
  mdlt?: number;
  adlt?: number;
  /** The paid sweeps of today. */
  mwc?: number;
  /** The chests that sweeps have left, and that are yet to be fetched. */
  box: number;
}

export const OFFLINE_SWITCH = 30431;
export const SUBSCRIBE_SWITCH = 598;
export const OFFLINE_JUMP = 431;
export const SWEEP_PRIVILEGE = 70;
/** The preview key of what one chest of a sweep holds. */
export const SWEEP_CHEST = "sweep_chest";
/** The skeleton of the basin in which the income gathers. */
export const INCOME_BONES = "gj_guajishouyi";
/** Stands for equipment that has yet to be rolled. */
export const ANY_EQUIPMENT = 300302301;
/** What passers-by leave in the basin. */
export const IncomeBag = { Smith: 500110500, Herbalist: 500150900, Refiner: 500170900 } as const;

/** Task conditions. */
export const OfflineTask = {
  Receive: 30431,
  Sweep: 30432,
  /** Also counts a sweep, and a receipt from before the task, so that nobody waits for the income to gather. */
  EverReceived: 30433,
} as const;

export const RaidOp = { Chests: 2, Info: 3, Receive: 4 } as const;

export const RaidPush = {
  offline: push<OfflineRecord>(43),
  /** The sweeps of today, free and paid. */
  info: push<{ count?: number }>(99),
};

export const RaidRequest = {
  /** With the price that the player has agreed to: 0 for a free one. */
  sweep: request<[price: number]>(93),
  chests: request<[op: typeof RaidOp.Chests]>(785),
  offlineInfo: request<[op: typeof RaidOp.Info]>(786),
  offlineReward: request<[op: typeof RaidOp.Receive]>(787),
  subscribed: request(30434),
};

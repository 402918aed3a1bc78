import { push, request } from "@/core/net/messages";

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
  edlt?: number;
  mdlt?: number;
  adlt?: number;
  /** The paid sweeps of today. */
  mwc?: number;
}

export const OFFLINE_SWITCH = 30431;
export const OFFLINE_JUMP = 431;
export const SWEEP_PRIVILEGE = 70;
/** Stands for equipment that has yet to be rolled. */
export const ANY_EQUIPMENT = 300302301;

/** Task conditions. */
export const OfflineTask = { Receive: 30431, Sweep: 30432 } as const;

export const RaidOp = { Sweep: 1, Info: 3, Receive: 4 } as const;

export const RaidPush = {
  offline: push<OfflineRecord>(43),
  /** The sweeps of today, free and paid. */
  info: push<{ count?: number }>(99),
};

export const RaidRequest = {
  sweep: request<[op: typeof RaidOp.Sweep]>(93),
  offlineInfo: request<[op: typeof RaidOp.Info]>(786),
  offlineReward: request<[op: typeof RaidOp.Receive]>(787),
};

import type { GoodsAmount } from "@/core/goods/goodsList";
import { push, request } from "@/core/net/messages";

export const REFINING_SWITCH = 324;
export const REFINING_JUMP = 854;
/** Task conditions, both counted. */
export const RefiningTask = { PutIn: 30855, Claim: 30856 } as const;

/** Three furnaces share these messages. */
export const FurnaceKind = { Role: 1, LandGod: 2, Eudemon: 3 } as const;
export type FurnaceKind = (typeof FurnaceKind)[keyof typeof FurnaceKind];
export const ROLE_FURNACE_KEY = "pot";

/** Counted values: a second of speed-up time, and a point towards the lottery. */
export const RefiningGoods = { speedUp: 118500001, essence: 119800001 } as const;
export const SPEED_UP_ICON = 666666;
export const LOTTERY_CLICK_FLAG = 17;

export interface FurnaceSlot {
  /** The material. */
  i: number;
  /** The server second at which it is done; 0 while it waits for its turn. */
  t: number;
  /** 1 once it is done. */
  s: number;
  /** Its place from 1, in a furnace whose materials keep theirs. */
  p?: number;
}

export interface FurnaceRecord {
  /** By place. A furnace whose materials keep theirs has gaps. */
  pis?: (FurnaceSlot | null)[];
  /** Seconds of speed-up time held. */
  time?: number;
  /** Progress towards the lottery. */
  pro?: number;
}

export interface LotteryResult {
  kind: FurnaceKind;
  goods: GoodsAmount[];
}

export const RefiningPush = {
  furnaces: push<Partial<Record<FurnaceKind, FurnaceRecord>>>(1058),
  lottery: push<LotteryResult>(1059),
};

export const RefiningRequest = {
  /** Materials by slot number, from 1. */
  putIn: request<[kind: FurnaceKind, null, null, items: Record<string, number>]>(990),
  speedMany: request<[kind: FurnaceKind]>(991),
  speedCurrent: request<[kind: FurnaceKind]>(992),
  claim: request<[kind: FurnaceKind, slot: number]>(993),
  lottery: request<[kind: FurnaceKind]>(994),
  takeBack: request<[kind: FurnaceKind, slot: number]>(996),
  claimAll: request<[kind: FurnaceKind]>(1173),
  update: request<[kind: FurnaceKind, null, null, key: string]>(21),
};

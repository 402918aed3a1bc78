import { push, request } from "@/core/net/messages";

/** The newer offer, gift packs for some days, and the older one, a single gift. */
export const FirstChargeSwitch = { Packs: 484, Gift: 200 } as const;

/** The master types of the packs that the first recharge brings, and of those in the treasures. */
export const FirstChargePacks = { Tiers: 99, Treasures: 32740 } as const;

/** The preview key of the older offer's gift. */
export const FIRST_CHARGE_GIFT = "first_charge_gift";

/** The draws of the days after the first recharge. */
export interface DrawInfo {
  /** The server second at which the next draw comes; 0 while one is due. */
  as?: number;
  /** Above 0 once the player has draws. */
  cs?: number;
  /** The numbers of the cells drawn, from 1 on. */
  its?: number[];
  /** The grid, from 1 on. */
  l?: number;
}

export interface FirstChargeInfo {
  /** 0 before the first recharge. */
  level?: number;
  /** The server second at which the older offer's gift was taken. */
  act_time?: number;
  /** The server second of the first recharge. */
  paid_time?: number;
  /** The server second at which a treasure was won. */
  [treasure: `time_${number}`]: number | undefined;
}

export const FirstChargePush = {
  draws: push<DrawInfo>(973),
  info: push<FirstChargeInfo>(1130),
};

export const FirstChargeRequest = {
  draw: request<[null]>(917),
  /** Takes the gift of the older offer. */
  gift: request<[]>(32740),
};

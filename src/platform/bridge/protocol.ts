import { push, request } from "@/core/net/messages";

export const PlatformSwitch = {
  Charging: 201,
  Vouchers: 466,
  OfficialAccount: 554,
  TamsinFollow: 569,
  Share: 30201,
  VideoAd: 30202,
  Indulge: 30203,
} as const;

/** What the player has done on the host to earn a reward. */
export const PlatformAward = {
  Collection: 1,
  ColorSign: 2,
  Subscribe: 3,
  /** For who awaits the opening of the moon box. */
  MoonBox: 5,
  Focus: 12,
  Verify: 13,
  VideoAd: 30201,
} as const;
export type PlatformAward = (typeof PlatformAward)[keyof typeof PlatformAward];

export interface AwardCount {
  /** The times claimed. */
  c?: number;
  /** The times claimable; once when absent. */
  max?: number;
}

export const awardKey = (type: number): string => `t_${type}`;

/** Today's sharing. */
export interface ShareInfo {
  /** When the last link that counted was made, in seconds. */
  time: number;
  count: number;
  /** How many of the shares have been rewarded. */
  award: number;
}

/** A claim names one of today's shares, in place of a player, and takes the rewards of all up to it. */
export const ShareOp = { Report: 1, Claim: 2 } as const;

/** The one argument of the tamsin channel's follow reward. */
export const TAMSIN_FOLLOWED = 1;

export const PlatformPush = {
  awards: push<Record<string, AwardCount>>(81),
  shareInfo: push<Partial<ShareInfo>>(634),
};

export const PlatformRequest = {
  award: request<[type: number]>(79),
  share: request<[op: number, uid?: number, time?: number]>(753),
  tamsinReward: request<[followed: number]>(1149),
};

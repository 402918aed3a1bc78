/*
 * Gives each host award its preview key and works out how many claims it has left.
 */
import { type AwardCount, PlatformAward } from "./protocol";

/** The preview keys of the rewards for what is done on the host. */
export const PlatformAwardPre = {
  preview_3: "509_3",
  preview_11: "509_11",
  preview_12: "509_12",
  colorSign: "509_4",
  subscribe: "509_5",
  videoAd: "509_6",
  dailyShare: "509_7",
  realName: "509_8",
  officialAccount: "510_1",
  tamsinFollow: "510_2",
  moonBox: "416_1",
} as const;

/**
 * Typed by PlatformAward, so an award added there does not compile until it has a preview here.
 */
export const AWARD_PREVIEWS: Readonly<Record<PlatformAward, string>> = {
  [PlatformAward.Collection]: PlatformAwardPre.preview_3,
  [PlatformAward.ColorSign]: PlatformAwardPre.colorSign,
  [PlatformAward.Subscribe]: PlatformAwardPre.subscribe,
  [PlatformAward.MoonBox]: PlatformAwardPre.moonBox,
  [PlatformAward.Focus]: PlatformAwardPre.preview_11,
  [PlatformAward.Verify]: PlatformAwardPre.preview_12,
  [PlatformAward.VideoAd]: PlatformAwardPre.videoAd,
};

/**
 * No entry at all gives 1 - 0 = 1. A count above its limit goes negative, 3 of 2 giving -1, so
 * compare with <= 0 as isReceived does.
 */
export function claimsLeft({ c = 0, max = 1 }: AwardCount = {}): number {
  return max - c;
}

/*
 * Hands out the platform's rewards: one-time ones kept for good, videos counted by the day, and a
 * follow reward marked in the profile. An award request gets its counter from `countOf`, raises
 * it, gives the goods and pushes all counters. The same push goes out at login and on a new day,
 * when the video count starts again.
 */
import { dailyRecord, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import * as v from "valibot";
import {
  type AwardCount,
  awardKey,
  PlatformAward,
  PlatformPush,
  PlatformRequest,
  PlatformSwitch,
  TAMSIN_FOLLOWED,
} from "@/platform/bridge/protocol";
import { AWARD_PREVIEWS, claimsLeft, PlatformAwardPre } from "@/platform/bridge/rules";
import { profileOf, updateProfile } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { givePreview } from "./givePreview";

const VIDEOS_A_DAY = 5;

const oneTimeClaims = playerRecord("platformAwards", (): Record<string, AwardCount> => ({}));
const videos = dailyRecord("videoAwards", (): AwardCount => ({ c: 0, max: VIDEOS_A_DAY }));

function pushAwards(player: Player): void {
  // Both records go out as one map, the day's videos under their own award key beside the one-time
  // claims.
  player.push(PlatformPush.awards, {
    ...oneTimeClaims.of(player),
    [awardKey(PlatformAward.VideoAd)]: videos.of(player),
  });
}

function countOf(player: Player, type: PlatformAward): AwardCount {
  if (type === PlatformAward.VideoAd) return videos.of(player);
  const claims = oneTimeClaims.of(player);
  const count = claims[awardKey(type)] ?? {};
  // A missing counter is stored before it is returned; otherwise the caller's increment would
  // change a loose object and the claim would be forgotten.
  claims[awardKey(type)] = count;
  return count;
}

/** The sandbox has no host to ask whether the deed was done, so it only holds each reward to its limit. */
export default defineServerFeature({
  requests: [
    on(PlatformRequest.award, [v.enum(PlatformAward)], (player, type) => {
      if (type === PlatformAward.VideoAd) ensureOpen(player, PlatformSwitch.VideoAd);
      const count = countOf(player, type);
      ensure(claimsLeft(count) > 0, "already claimed");
      // A one-time counter starts without `c`, which stands for no claim yet.
      count.c = (count.c ?? 0) + 1;
      givePreview(player, AWARD_PREVIEWS[type]);
      pushAwards(player);
    }),
    on(PlatformRequest.tamsinReward, [TAMSIN_FOLLOWED], (player) => {
      ensureOpen(player, PlatformSwitch.TamsinFollow);
      ensure(!profileOf(player).rbc_1, "already claimed");
      // The flag lives in the profile rather than in `oneTimeClaims`, so this reward never appears
      // in the awards push.
      updateProfile(player, { rbc_1: 1 });
      givePreview(player, PlatformAwardPre.tamsinFollow);
    }),
  ],
  onLogin: pushAwards,
  onNewDay: pushAwards,
});

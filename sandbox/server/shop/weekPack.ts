/*
 * Rewards the player for the days on which he was there, on a normal and an svip track. `countDay`
 * counts the days and sends the state; `claim` hands out one day's reward on one track and marks
 * it as taken. The count also answers the login days condition for other features.
 */
import { arg, dayOf, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { GoodsReason } from "@/core/goods/protocol";
import { WeekPackPush, WeekPackRequest, WeekTrack } from "@/shop/week/protocol";
import {
  DayStatus,
  isTrackOpen,
  LOGIN_DAYS_CONDITION,
  rewardsOfDay,
  statusOfDay,
  WEEK_PACK_SWITCH,
} from "@/shop/week/rules";
import { give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";

/**
 * `ld` is the number of days counted, `os` and `vs` hold the claimed days of the two tracks as
 * bits, and `lastDay` is the last day counted.
 */
const weekPacks = playerRecord("weekPack", () => ({ ld: 0, os: 0, vs: 0, lastDay: 0 }));

/**
 * Can run many times a day, as `lastDay` lets the count rise only once. Days missed in between
 * don't reset it.
 */
function countDay(player: Player): void {
  const record = weekPacks.of(player);
  const today = dayOf(player.now);
  if (record.lastDay !== today) Object.assign(record, { lastDay: today, ld: record.ld + 1 });
  const { ld, os, vs } = record;
  player.push(WeekPackPush.state, { ld, os, vs });
}

function claim(player: Player, svip: boolean, day: number): void {
  const record = weekPacks.of(player);
  const isOfWeek = day >= 1 && day <= StaticData.WEEK_PACK_DAY;
  ensureOpen(player, WEEK_PACK_SWITCH);
  ensure(isOfWeek && statusOfDay(record, day, svip) === DayStatus.Claimable, "nothing to claim");
  if (!isTrackOpen(svip, profileOf(player).svip)) refuseWithTip("pack_locked");
  // Day 1 is the lowest bit, so day 3 sets 1 << 2 = 4. The range was checked above, as a shift
  // wraps round beyond 31.
  record[svip ? "vs" : "os"] |= 1 << (day - 1);
  give(player, rewardsOfDay(day, svip), GoodsReason.Reward);
  // Called here for its push, which shows the claimed bit.
  countDay(player);
}

export default defineServerFeature({
  requests: [
    on(WeekPackRequest.claim, [WeekTrack.Normal, arg.count], (player, _track, day) => claim(player, false, day)),
    on(WeekPackRequest.claim, [WeekTrack.Svip, arg.count], (player, _track, day) => claim(player, true, day)),
  ],
  conditions: { [LOGIN_DAYS_CONDITION]: (player) => weekPacks.of(player).ld },
  onNewDay: countDay,
  onLogin: countDay,
});

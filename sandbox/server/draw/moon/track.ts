/*
 * Counts a player's moon draws through a month and pays rewards for the goals they reach, a free
 * one and a better one for those who bought the Vip pack. Draws and purchases arrive as events,
 * claims as requests, and each ends in a push of the track. The month is turned by renew, which
 * mails what is due and starts a new record. It has to run before draws or the purchase are
 * written, or they would land in the old month.
 */
import { arg, dayOf, defineServerFeature, ensure, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  MOON_DRAWS_CONDITION,
  MOON_LUCK,
  MoonPack,
  MoonPush,
  MoonRequest,
  MoonSwitch,
  TrackReward,
} from "@/draw/moon/protocol";
import { trackGoals } from "@/draw/moon/rules";
import { rewardsOf, targetOf } from "@/shop/passes/rules";
import { countActivity } from "../../activity/activities";
import { give } from "../../core/goods/inventory";
import { chapterChanged } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { packReceived } from "../../shop/packs";
import { PERIODS, startOfNextPeriod } from "../../shop/periods";
import { sendMail } from "../../social/mail/mail";
import { drawn } from "../shared/draws";

/** The son type of its goals. Every month they begin anew. */
const TRACK = 1;
const { Vip, Free } = TrackReward;

const monthOf = ({ now }: Player) => PERIODS.month(dayOf(now));

/**
 * Serves both as the first record and as the reset. It builds new arrays at each call, so no
 * claims are carried over or shared.
 */
const newTrack = (player: Player) => ({
  month: monthOf(player),
  draws: 0,
  vip: false,
  taken: { [Vip]: [] as number[], [Free]: [] as number[] },
});

export const moonTrack = playerRecord("moonTrack", newTrack);

const goodsOf = (goal: GiftPackTemp, reward: TrackReward): GoodsAmount[] =>
  rewardsOf(goal)[reward === Vip ? "best" : "free"];

function isDue(player: Player, goal: GiftPackTemp, reward: TrackReward): boolean {
  const { draws, vip, taken } = moonTrack.of(player);
  // The purchase is looked at when claiming, so it also opens the better rewards of goals reached
  // before it.
  return draws >= targetOf(goal) && (vip || reward === Free) && !taken[reward].includes(goal.tid);
}

/** What a month has earned and was not claimed comes by mail. */
function renew(player: Player): void {
  const record = moonTrack.of(player);
  // Compares for a difference, not for a later month, so any other stored value leads to a
  // renewal.
  if (record.month === monthOf(player)) return;
  const rewards = Object.values(TrackReward);
  // Must be gathered while the old draws, purchase and claims still stand, since isDue reads the
  // record that is reset below.
  const unclaimed = trackGoals(TRACK).flatMap((goal) =>
    rewards.flatMap((reward) => (isDue(player, goal, reward) ? goodsOf(goal, reward) : [])),
  );
  if (unclaimed.length > 0) sendMail(player, { key: "moon_track", goods: mergeGoods(unclaimed) });
  Object.assign(record, newTrack(player));
}

function pushTrack(player: Player): void {
  // Comes before the switch is asked, so that an old month is settled even for a player to whom
  // the box is closed.
  renew(player);
  if (!isOpen(player, MoonSwitch.Draw)) return;
  const { draws, vip, taken } = moonTrack.of(player);
  const end = startOfNextPeriod(player, "month");
  player.push(MoonPush.box, { track: { type: TRACK, draws, vip, taken, end } });
}

function claim(player: Player, reward: TrackReward, goalId: number): void {
  ensureOpen(player, MoonSwitch.Track);
  // An unknown goal, one not reached and one already claimed all leave the list empty and are
  // refused alike.
  const goals = trackGoals(TRACK).filter((goal) => goal.tid === goalId && isDue(player, goal, reward));
  ensure(goals.length > 0, "nothing to claim");
  // Noting the goal makes isDue false for this reward; the other reward of the same goal stays
  // open.
  moonTrack.of(player).taken[reward].push(goalId);
  give(
    player,
    goals.flatMap((goal) => goodsOf(goal, reward)),
    GoodsReason.Reward,
  );
  pushTrack(player);
}

export default defineServerFeature({
  requests: [
    on(MoonRequest.reward, [arg.oneOf(Object.values(TrackReward)), arg.count], (player, reward, goalId) =>
      claim(player, reward, goalId),
    ),
  ],
  packChecks: {
    [MoonPack.Vip](player) {
      ensureOpen(player, MoonSwitch.Draw);
      ensureOpen(player, MoonSwitch.Track);
    },
  },
  conditions: { [MOON_DRAWS_CONDITION]: (player) => moonTrack.of(player).draws },
  listeners: [
    when(drawn, (player, type, prizes) => {
      if (type !== MOON_LUCK) return;
      renew(player);
      // One event covers a whole draw, so a draw of ten adds 10 at once.
      moonTrack.of(player).draws += prizes.length;
      countActivity(player, ActivityType.MoonTreasure, prizes.length);
      // Puts the push off until just before the commit instead of sending it in the midst of the
      // draw.
      player.beforeCommit(pushTrack);
    }),
    when(packReceived, (player, pack) => {
      if (pack.mastype !== MoonPack.Vip) return;
      // Without this, a purchase early in a new month would mark the old record, and the next
      // renewal would mail its better rewards and wipe the purchase.
      renew(player);
      moonTrack.of(player).vip = true;
      pushTrack(player);
    }),
    when(chapterChanged, pushTrack),
  ],
  onLogin: pushTrack,
  onNewDay: pushTrack,
});

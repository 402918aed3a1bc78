/*
 * Runs a sign-in track of fixed length, with a reward for each day signed and further ones for
 * VIPs on certain days. Signing raises the day count, while claimed VIP days are noted in a list.
 * The track starts over on a new day or after a claim, provided that it is full, today is unsigned
 * and no VIP reward is left to claim.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { Fairy, FairySwitch, FindFairyRequest } from "@/fairy/finding/protocol";
import { dayReward, isVipRewardReady, trackLength, vipDays, vipReward } from "@/fairy/finding/rules/signIn";
import { give } from "../../core/goods/inventory";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { ensureGained, fairies, pushFairies, signedToday } from "./fairies";

const isReady = (player: Player, day: number) => isVipRewardReady(fairies.of(player), day, profileOf(player).svip);

/** Begins the track anew on the day after its last, once no reward waits on it. */
function renewTrack(player: Player): void {
  const record = fairies.of(player);
  // On the day of the last signature the flag is still set, which keeps the finished track until
  // the next day.
  const isOver = record.days >= trackLength() && !signedToday.of(player).signed;
  if (!isOver || vipDays().some((day) => isReady(player, day))) return;
  record.days = 0;
  record.vip = [];
}

function sign(player: Player): void {
  ensureOpen(player, FairySwitch.Main);
  ensureGained(player, Fairy.SignIn);
  const [record, today] = [fairies.of(player), signedToday.of(player)];
  // A full track that still waits for a VIP claim is refused here as well.
  ensure(!today.signed && record.days < trackLength(), "signed already");
  today.signed = true;
  // Raised first, so the first signature fetches the reward of day 1.
  record.days++;
  give(player, dayReward(record.days), GoodsReason.Reward);
  pushFairies(player);
}

function claimVip(player: Player, day: number): void {
  ensureOpen(player, FairySwitch.Main);
  ensureGained(player, Fairy.SignIn);
  ensure(vipDays().includes(day) && isReady(player, day), "no such reward");
  fairies.of(player).vip.push(day);
  give(player, vipReward(day), GoodsReason.Reward);
  // The claim may have been the last thing that held a finished track back.
  renewTrack(player);
  pushFairies(player);
}

export default defineServerFeature({
  requests: [on(FindFairyRequest.sign, [], sign), on(FindFairyRequest.vipSign, [arg.count], claimVip)],
  onNewDay(player) {
    renewTrack(player);
    pushFairies(player);
  },
});

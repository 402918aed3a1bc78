import { dayOf, ensure, type Player } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { WANDERING_SCENE, WanderingPush } from "@/fairy/wandering/protocol";
import { leaderGoods } from "@/fairy/wandering/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome } from "@/world/map/protocol";
import { forgive } from "../../battle/forgive";
import { refuseWithTip } from "../../core/notices";
import { fairCopyOf } from "../../pvp/copyOf";
import { ensureOneFight } from "../../pvp/grantedFights";
import { giveOrMail } from "../../social/mail/mail";
import { boardOf, standingsOf } from "../../social/ranks/standings";
import { roadPrize } from "../road";
import { sendInfo, today, wandering } from "./info";

/** Beside the player's, at the most. */
const LEADER_POWER = 1.05;

/** However much stronger he is, he comes as a match for the player. */
export function challengeLeader(player: Player): void {
  const [leader] = standingsOf(player.world, boardOf(player.world, RankType.YUNYOU_RANK));
  ensure(!today.of(player).leaderMet, "met today");
  if (!leader || leader.id === player.id) refuseWithTip("yunyou_no_leader");
  ensureOneFight(player, WANDERING_SCENE, wandering.of(player).leaderDay !== undefined);
  if (hasGivenUp(player)) {
    player.push(CommonPush.tip, { key: "yunyou_leader_left" });
    reportLeader(player, MapOutcome.Loss, GoodsReason.Reward);
    return;
  }
  wandering.of(player).leaderDay = dayOf(player.now);
  player.push(WanderingPush.leader, fairCopyOf(player, leader.id, LEADER_POWER));
}

/** Whoever begins today's duel anew has left it. Only the first time may that have been the link's fault. */
function hasGivenUp(player: Player): boolean {
  return wandering.of(player).leaderDay === dayOf(player.now) && !forgive(player, "wanderingLeader");
}

/** A duel that outlasts midnight counts for the day on which it began. */
export function reportLeader(player: Player, result: number, reason: GoodsReason = GoodsReason.Quiet): void {
  const record = wandering.of(player);
  ensure(record.leaderDay !== undefined, "no duel is under way");
  if (record.leaderDay === dayOf(player.now)) today.of(player).leaderMet = true;
  record.leaderDay = undefined;
  giveOrMail(player, roadPrize(player, leaderGoods(result)), reason);
  sendInfo(player);
}

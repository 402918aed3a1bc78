import { dayOf, ensure, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { WanderingPush } from "@/fairy/wandering/protocol";
import { leaderGoods } from "@/fairy/wandering/rules";
import { RankType } from "@/social/ranks/RankType";
import { refuseWithTip } from "../../core/notices";
import { powerOf } from "../../core/player/power";
import { copyOf } from "../../pvp/copyOf";
import { giveOrMail } from "../../social/mail/mail";
import { boardOf, standingsOf } from "../../social/ranks/standings";
import { roadPrize } from "../road";
import { sendInfo, today, wandering } from "./info";

const LEADER_POWER = 1.05;

/** He comes with the strength that is a match for the player, however far he leads. */
export function challengeLeader(player: Player): void {
  const [leader] = standingsOf(player.world, boardOf(player.world, RankType.YUNYOU_RANK));
  ensure(!today.of(player).leaderMet, "met today");
  if (!leader || leader.id === player.id) refuseWithTip("yunyou_no_leader");
  wandering.of(player).leaderDay = dayOf(player.now);
  player.push(WanderingPush.leader, copyOf(player, leader.id, Math.round(LEADER_POWER * powerOf(player))));
}

/** A duel that outlasts midnight counts for the day on which it began. */
export function reportLeader(player: Player, result: number): void {
  const record = wandering.of(player);
  ensure(record.leaderDay !== undefined, "no duel is under way");
  if (record.leaderDay === dayOf(player.now)) today.of(player).leaderMet = true;
  record.leaderDay = undefined;
  giveOrMail(player, roadPrize(player, leaderGoods(result)), GoodsReason.Quiet);
  sendInfo(player);
}

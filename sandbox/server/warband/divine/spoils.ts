/*
 * Holds the boss rewards that a player has yet to claim and the number of his fights today.
 * `claim` pays the rewards on request, and `settleSeason` mails what is left when the season
 * changes. Both work out the goods before they empty the list.
 */
import { dailyRecord, ensure, type Player, playerRecord } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type BossReward, DivinePush } from "@/warband/divine/protocol";
import { DAILY_CHALLENGES } from "@/warband/divine/rules";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { seasonOf } from "../season";
import { closeFinds, mines } from "./cells";

/**
 * Season 0 stands for a record not yet settled. With no bosses in it, the first settling sends no
 * mail and just notes the season.
 */
export const spoils = playerRecord("divineSpoils", () => ({ season: 0, bosses: [] as BossReward[] }));
export const today = dailyRecord("divineToday", () => ({ fights: 0 }));

export function sendOwnState(player: Player): void {
  // The client gets the challenges that are left, while the record counts those used.
  const point = DAILY_CHALLENGES - today.of(player).fights;
  player.push(DivinePush.own, { point, reward: spoils.of(player).bosses, meid: mines.of(player).meid });
}

/**
 * Only the event id of a reward is used. The goods are read from the event's preview at the time
 * of payment.
 */
const goodsOf = (rewards: readonly BossReward[]): GoodsAmount[] =>
  rewards.flatMap(({ eid }) => previewGoods(TemplateManager.getTriggEventTempById(eid)?.preview));

/** What a season has left unclaimed comes by mail. */
export function settleSeason(player: Player): void {
  const record = spoils.of(player);
  const { period } = seasonOf(player.world);
  // Makes repeated calls harmless: login and each new day both call this, but a season is settled
  // once.
  if (record.season === period) return;
  // Has to come before the list is emptied below, or the letter would have no goods.
  if (record.bosses.length > 0) sendMail(player, { key: "divine_spoils", goods: goodsOf(record.bosses) });
  Object.assign(record, { season: period, bosses: [] });
  closeFinds(player);
}

export function claim(player: Player): void {
  const record = spoils.of(player);
  // Also refuses a second claim, as the first one leaves the list empty.
  ensure(record.bosses.length > 0, "nothing to claim");
  giveOrMail(player, goodsOf(record.bosses), GoodsReason.Reward);
  record.bosses = [];
  sendOwnState(player);
}

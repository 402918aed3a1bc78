/*
 * Lets a player beat bosses of his own, by fighting or by sweeping, and makes each boss stay away
 * for four hours after a win. Both ways meet the same obstacles and record the win in the same
 * place, so they share one wait and one count of wins. The record is pushed to the client after a
 * win, at login and when a boss returns.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  HOUR,
  MINUTE,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  secondOfDay,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, type VipBossInfo } from "@/pve/campaign/protocol";
import { VipBossRequest } from "@/pve/vipBoss/protocol";
import { areVipBossesOut, canSweepVip } from "@/pve/vipBoss/rules";
import type { BossMode, FightEnd } from "../battle/bossRoom/BossMode";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { conditionTest } from "../core/conditions";
import { give } from "../core/goods/inventory";
import { refuseEntry } from "../world/maps";

/**
 * In seconds, 4 * 3600 = 14400, because the record keeps its times in seconds.
 */
const REVIVAL = (4 * HOUR) / SECOND;

const beaten = playerRecord("vipBosses", (): VipBossInfo => ({}));

/**
 * A boss never beaten has time 0 and so counts as there.
 */
const hasRevived = (player: Player, mapId: number): boolean => (beaten.of(player)[mapId]?.time ?? 0) <= player.second;

/** What keeps the player from this boss now, if anything. */
function obstacle(player: Player, mapId: number): string | undefined {
  if (!isCampOpen(player, campOfMap(mapId))) return "the boss is out of reach";
  if (!areVipBossesOut(secondOfDay(player.now))) return "the boss is not there at this hour";
  return hasRevived(player, mapId) ? undefined : "the boss has not revived";
}

const sendBosses = (player: Player): void => player.push(CampaignPush.vipBoss, beaten.of(player));

/** Whoever has beaten a boss sees a dot once it is back. */
const bossBack = playerTimer("vipBossBack", sendBosses);

function noteWin(player: Player, mapId: number): void {
  const time = player.second + REVIVAL;
  beaten.of(player)[mapId] = { time, wins: (beaten.of(player)[mapId]?.wins ?? 0) + 1 };
  // The timer takes a finer unit than the record, hence the factor. The map id keeps the timers of
  // several bosses apart.
  bossBack.set(player, time * SECOND, mapId);
  sendBosses(player);
}

/** It may have been swept in the middle of the fight, and has paid by that. */
const stillPays = (player: Player, { won, mapId }: FightEnd): boolean => won && hasRevived(player, mapId);

const vipBoss: BossMode = {
  timeLimit: 2 * MINUTE,
  speaksFirst: true,
  admit(player, mapId) {
    const reason = obstacle(player, mapId);
    if (reason) refuseEntry(reason);
  },
  // Must be worked out before `settle`: that records the win, after which `stillPays` is false.
  rewards: (player, end) => (stillPays(player, end) ? previewGoods(campOfMap(end.mapId).pre) : []),
  settle(player, end) {
    if (stillPays(player, end)) noteWin(player, end.mapId);
  },
};

function sweep(player: Player, mapId: number): void {
  const camp = campOfMap(mapId);
  ensure(camp.type === CampType.VipBoss && !obstacle(player, mapId), "the boss cannot be beaten now");
  // Earlier wins over this very boss go into the decision, with 0 for one never beaten.
  ensure(canSweepVip(camp, beaten.of(player)[mapId]?.wins ?? 0, conditionTest(player)), "may not sweep");
  give(player, previewGoods(camp.pre), GoodsReason.Reward);
  // Starts the wait, so a second sweep straight afterwards meets the obstacle of a boss not yet
  // revived.
  noteWin(player, mapId);
  bossesBeaten.emit(player, 1);
}

export default defineServerFeature({
  bossModes: { [CampType.VipBoss]: vipBoss },
  requests: [on(VipBossRequest.sweep, [arg.count], sweep)],
  timers: [bossBack],
  onLogin: sendBosses,
});

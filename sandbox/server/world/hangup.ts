import { arg, defineServerFeature, ensure, on, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { GoodsTemp } from "@/core/config/rows";
import { Currency, currencyField } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { isStackable } from "@/core/goods/rules";
import { PER_MILLE, raisedBy } from "@/core/utils/shares";
import { type DropRecord, HangupPush, HangupRequest } from "@/world/drops/protocol";
import { type DropTemp, killReward, showsDrops } from "@/world/drops/rules";
import { starOf } from "../advance/shared/cards";
import { giveWhatFits, templateOf } from "../core/goods/inventory";
import { freeSlots } from "../core/goods/stacks";
import { profileOf } from "../core/player/profile";
import { outputRatesOf } from "../pve/hourlyOutputOf";
import { isCollected } from "../role/gather";
import { dropsFor, isRareFind } from "./loot";
import { mapOf } from "./maps";

/** The client fights ordinary monsters by itself, so the server believes only so many kills, and so many in a rush. */
const MS_PER_KILL = 800;
const LARGEST_RUSH = 12;

/** The time up to which kills have been granted. It is stored, so that reconnecting wins nothing. */
const pace = playerRecord("hangupPace", () => ({ spentUntil: 0 }));
/** The node that the player is fighting. It is stored, as the client shows its loot whether or not the link holds. */
const pack = playerRecord("hangupPack", () => ({ kills: 0, exp: 0, drops: [] as DropRecord[] }));

export const monstersSlain = serverEvent<[count: number]>();

function grantKills(player: Player, wanted: number): number {
  const record = pace.of(player);
  const since = Math.min(player.now, Math.max(record.spentUntil, player.now - LARGEST_RUSH * MS_PER_KILL));
  const kills = Math.min(wanted, Math.floor((player.now - since) / MS_PER_KILL));
  record.spentUntil = since + kills * MS_PER_KILL;
  return kills;
}

/** Neither a suit's piece nor what activated a card of a single star is of use again. */
function isSpent(player: Player, { tid, masttype = 0, sontype = 0 }: GoodsTemp): boolean {
  const hasActivated =
    rowOf(masttype, sontype)?.maxgrade === 1 && starOf(player, { masType: masttype, sonType: sontype }) > 0;
  return hasActivated || isCollected(player, tid);
}

function rollFind(player: Player, { chance, goods }: DropTemp): GoodsTemp[] {
  if (player.world.random() * PER_MILLE >= chance) return [];
  const find = templateOf(player.world.pick(goods) ?? 0);
  return isSpent(player, find) ? [] : [find];
}

/** No more falls than the bags have room for: the player sees himself pick up all of it. */
function rollGoods(player: Player, kills: number): DropRecord[] {
  if (!showsDrops(profileOf(player).chapter)) return [];
  const table = dropsFor(player);
  const finds = Array.from({ length: kills }, () => table.flatMap((row) => rollFind(player, row))).flat();
  const room = new Map<number, number>();
  const fitting = finds.filter(({ tid, nbtype }) => {
    const free = room.get(nbtype) ?? freeSlots(player, nbtype);
    room.set(nbtype, isStackable(tid) ? free : free - 1);
    return free > 0;
  });
  return fitting.map(({ tid }) => ({ id: tid, count: 1, sg: Number(isRareFind(tid)) }));
}

function meetPack(player: Player, monsters: number): void {
  ensure(!mapOf(player), "not on the chapter map");
  const kills = grantKills(player, monsters);
  const { exp, gold } = killReward(profileOf(player).chapter);
  const rates = outputRatesOf(player);
  const coins = kills > 0 ? [{ id: Currency.gold, count: raisedBy(rates.gold, gold * kills) }] : [];
  const drops = [...coins, ...rollGoods(player, kills)];
  Object.assign(pack.of(player), { kills, exp: raisedBy(rates.exp + rates.expPill, exp * kills), drops });
  player.push(HangupPush.drops, drops);
}

function collect(player: Player): void {
  const { kills, exp, drops } = pack.of(player);
  if (kills === 0) return;
  pack.reset(player);
  const goods = drops.map(({ id, count }) => ({ tid: id, count }));
  // Labels for what comes at every node would never leave the screen.
  for (const gift of [{ tid: Currency.gp, count: exp }, ...goods]) {
    giveWhatFits(player, [gift], currencyField(gift.tid) ? GoodsReason.Quiet : GoodsReason.Drop);
  }
  monstersSlain.emit(player, kills);
}

export default defineServerFeature({
  requests: [on(HangupRequest.drops, [arg.count], meetPack), on(HangupRequest.collect, [], collect)],
});

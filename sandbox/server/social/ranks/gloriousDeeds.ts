/*
 * Pays a player once for each milestone that his score in a list has reached, and keeps the names
 * of those who led when a milestone was first seen to be reached. Claims are kept by player and
 * list, pioneers by world and list. Pioneers are worked out only when somebody asks, and pushing
 * the deeds always asks, so a successful claim brings them up to date as well.
 */
import { ensure, found, type Player, playerRecord, type World, worldCollection } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { RankPush } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import { deedRewardKey, type GloriousDeed, gloriousDeeds } from "@/social/ranks/rules";
import { give } from "../../core/goods/inventory";
import { boardOf, standingsOf } from "./standings";

const claims = playerRecord("gloriousDeeds", (): Record<string, number[]> => ({}));
/** Who first reached each milestone of a list, by name. */
const pioneers = worldCollection<Record<number, string>>("pioneers");

const claimedBy = (player: Player, type: string): number[] => claims.of(player)[type] ?? [];

function scoreOf(player: Player, type: string): number {
  // On a list of guilds `idOf` gives the guild's id, so the guild's score counts for each member.
  const board = boardOf(player.world, type);
  const id = board.idOf(player);
  return board.contestants(player.world).find((contestant) => contestant.id === id)?.score ?? 0;
}

/** Whoever leads when a milestone is first seen to be reached has reached it first. */
export function pioneersOf(world: World, type: string, deeds: readonly GloriousDeed[]): Record<number, string> {
  const [leader] = standingsOf(world, boardOf(world, type));
  const known = pioneers.get(world, type) ?? {};
  // One leader can take several milestones at once: with 30 and 50 still unclaimed by a name and a
  // leader at 60, both become his.
  const reached = deeds.filter(({ val }) => leader && val <= leader.score && !known[val]);
  if (!leader || reached.length === 0) return known;
  const { name = "", tn = name } = leader.entry();
  const all = { ...known, ...Object.fromEntries(reached.map(({ val }) => [val, tn])) };
  pioneers.set(world, type, all);
  return all;
}

export const forgetPioneers = pioneers.delete;

export function pushDeeds(player: Player, type: RankType): void {
  player.push(RankPush.gloriousInfo, { type, score: scoreOf(player, type), got: claimedBy(player, type) });
  player.push(RankPush.gloriousList, { type, first: pioneersOf(player.world, type, gloriousDeeds(type)) });
}

export function claimDeed(player: Player, type: RankType, value: number): void {
  const deed = found(
    gloriousDeeds(type).find(({ val }) => val === value),
    "no such deed",
  );
  ensure(scoreOf(player, type) >= value, "not reached");
  ensure(!claimedBy(player, type).includes(value), "claimed already");
  // A new array is stored because the fallback of `claimedBy` is not part of the record, and
  // pushing onto it would lose the first claim.
  claims.of(player)[type] = [...claimedBy(player, type), value];
  give(player, previewGoods(deedRewardKey(deed)), GoodsReason.Reward);
  pushDeeds(player, type);
}

/*
 * Lets a player worship the first place of a list, pays him for it and counts it. The marks in
 * `today` belong to the player and last for the day; the totals in `worships` belong to the world
 * and are kept by list and contestant.
 */
import { dailyRecord, ensure, found, type Player, type World, worldCollection } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { RankPush } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import { crossRankTabs, rankTabs } from "@/social/ranks/rankScreen";
import { WORSHIP_REWARD } from "@/social/ranks/rules";
import { give } from "../../core/goods/inventory";
import { boardOf, standingsOf } from "./standings";

const today = dailyRecord("worship", (): Record<string, number> => ({}));
/** How often each first place of a list has been worshipped. */
const worships = worldCollection<Record<number, number>>("worships");

export const worshipsOf = (world: World, type: string, id: number): number => worships.get(world, type)?.[id] ?? 0;

export function pushWorship(player: Player): void {
  player.push(RankPush.worship, today.of(player));
}

/** Once a day for each list of the rank screen. The other lists have nobody to worship. */
export function worship(player: Player, type: RankType): void {
  const { world } = player;
  ensure(
    [...rankTabs(), ...crossRankTabs()].some(({ rankType }) => rankType === type),
    "no worship in this list",
  );
  ensure(!today.of(player)[type], "worshipped today");
  const [first] = standingsOf(world, boardOf(world, type));
  // With nobody in first place this fails before the mark is set, so the day's turn is not used
  // up.
  const { id } = found(first, "nobody to worship");
  today.of(player)[type] = 1;
  // The count belongs to whoever leads now and stays with that id when the lead passes on. A first
  // worship makes it 0 + 1.
  worships.set(world, type, { ...worships.get(world, type), [id]: worshipsOf(world, type, id) + 1 });
  give(player, previewGoods(WORSHIP_REWARD), GoodsReason.Drop);
  pushWorship(player);
}

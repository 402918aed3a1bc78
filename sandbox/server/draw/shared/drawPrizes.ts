import type { World } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { type DrawPool, type Guarantee, luckOf } from "@/draw/shared/prizes";
import type { DrawTypeInfo } from "@/draw/shared/protocol";

export interface DrawTerms {
  pools: readonly DrawPool[];
  guarantees: readonly Guarantee[];
  /** What the draw of this number, counted from the very first, brings whatever chance says. */
  promised?(total: number): GoodsAmount | undefined;
  /** Whether the player may win it; by default everything. */
  allows?(prize: GoodsAmount): boolean;
  /** What the player gets in place of a prize, where that is a matter of choice. */
  becomes?(prize: GoodsAmount): GoodsAmount;
}

export interface Drawn extends GoodsAmount {
  luck: number;
  /** It came for certain, and so tells nothing of the odds. */
  isCertain: boolean;
}

/** The luck of a grand prize, the highest. */
export const GRAND_LUCK = 2;

/** Draws once, and counts the draw in the record. */
export function drawPrize(world: World, info: DrawTypeInfo, terms: DrawTerms): Drawn {
  const total = (info.total ?? 0) + 1;
  info.total = total;
  for (const { id } of terms.guarantees) info[`mbig_${id}`] = (info[`mbig_${id}`] ?? 0) + 1;

  const drawn = certainPrize(world, info, terms, total) ?? chancePrize(world, terms);
  for (const { id, preId } of terms.guarantees) {
    if (previewGoods(preId).some(({ tid }) => tid === drawn.tid)) info[`mbig_${id}`] = 0;
  }
  return { ...drawn, ...terms.becomes?.(drawn) };
}

function certainPrize(world: World, info: DrawTypeInfo, terms: DrawTerms, total: number): Drawn | undefined {
  const due = terms.guarantees.find(({ id, draws }) => (info[`mbig_${id}`] ?? 0) >= draws);
  const prize = terms.promised?.(total) ?? (due && world.pick(previewGoods(due.preId)));
  return prize && { ...prize, luck: GRAND_LUCK, isCertain: true };
}

function chancePrize(world: World, { pools, allows = () => true }: DrawTerms): Drawn {
  const pool = world.pickByWeight(pools, ({ prob }) => prob);
  const prize = pool && world.pick(previewGoods(pool.preId).filter(allows));
  if (!prize) throw new Error("A draw has no prizes");
  return { ...prize, luck: luckOf(pool), isCertain: false };
}

const PLAIN_BACK = 3;
const CLIMBS_FROM = 5;
const CLIMB_CHANCE = 0.6;

/** A rare card often poses as a plain one first. */
export function cardBacks(world: World, tid: number): number[] {
  const quality = TemplateManager.getGoodsTempsById(tid)?.qua ?? PLAIN_BACK;
  if (quality < CLIMBS_FROM || world.random() > CLIMB_CHANCE) return [quality];
  return [quality - 2, quality - 1, quality].slice(world.randomBelow(2));
}

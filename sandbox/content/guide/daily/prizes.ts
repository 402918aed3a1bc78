/*
 * Gives the goods of the daily rewards short names and joins amounts of them into the text that
 * reward fields hold. Each goods name fixes an id and waits for a count; prize then takes any
 * number of such amounts and formats them as one list.
 */
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList, type GoodsAmount } from "@/core/goods/goodsList";
import { BoxCoin } from "@/draw/things/protocol";
import { TREASURY_COIN } from "@/draw/treasury/protocol";
import { RefiningGoods } from "@/items/refining/protocol";
import { ForgingGoods } from "../../items/forging/goods";
import { RefiningMaterial } from "../../items/refining/content";

/**
 * Called in two steps: amountOf(Currency.gold) gives the function gold, and gold(500) gives an
 * amount with that tid and a count of 500.
 */
const amountOf =
  (tid: number) =>
  (count: number): GoodsAmount => ({ tid, count });

export const gold = amountOf(Currency.gold);
export const points = amountOf(Currency.point);
export const cultivation = amountOf(Currency.fcul);
export const whetstones = amountOf(ForgingGoods.whetstone);
export const evolutionStones = amountOf(ForgingGoods.evolutionStone);
export const spirits = amountOf(RefiningMaterial.small);
export const speedUp = amountOf(RefiningGoods.speedUp);

/** They lead to the treasures of the daily hub. */
export const mapPieces = amountOf(BoxCoin.mapPiece);

export const treasuryCoins = amountOf(TREASURY_COIN);

/** A goods text: `prize(gold(500), points(20))`. */
export const prize = (...goods: GoodsAmount[]): string => formatGoodsList(goods);

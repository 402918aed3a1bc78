/*
 * Turns a bare count into an amount of shop coins or draw tokens, ready for prize lists.
 */
import type { GoodsAmount } from "@/core/goods/goodsList";
import { DRAW_TOKEN, SHOP_COIN } from "@/pvp/skyPalace/draw/protocol";

const amountOf =
  (tid: number) =>
  (count: number): GoodsAmount => ({ tid, count });

export const coins = amountOf(SHOP_COIN);
export const keys = amountOf(DRAW_TOKEN);

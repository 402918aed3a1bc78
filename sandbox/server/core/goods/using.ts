import { ensure, found, type Player, SECOND, serverEvent } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { ConsumableType, sonTypeOf } from "@/core/goods/goodsKinds";
import { type GoodsAmount, mergeGoods, multiplyGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { MAX_USED_AT_ONCE, useFault } from "@/core/goods/rules";
import { refuseWithTip } from "../notices";
import { profileOf } from "../player/profile";
import { boxContents } from "./boxContents";
import { chargeStack, give, templateOf } from "./inventory";
import { findStack, type Stack } from "./stacks";

/** What using goods of one kind does. The goods are taken before `apply` runs; a refusal puts them back. */
export interface GoodsEffect {
  sonType: number;
  /** Tells apart kinds that share a son type, as pills and tickets do. */
  p1?: number;
  apply(player: Player, template: GoodsTemp, count: number, stack: Stack): void;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    goodsEffects?: readonly GoodsEffect[];
  }
}

/** A ticket is used for something that a mode counts. Its kind is the template's `p1`. */
export const ticketEffect = (p1: number, redeem: (player: Player, count: number) => void): GoodsEffect => ({
  sonType: ConsumableType.Pill,
  p1,
  apply: (player, _ticket, count) => redeem(player, count),
});

/** The player has found these goods in a box. */
export const boxOpened = serverEvent<[box: GoodsTemp, goods: readonly GoodsAmount[]]>();

export function useGoods(player: Player, bag: number, id: number, count: number): void {
  const stack = found(findStack(player, bag, id), "no such stack");
  const template = templateOf(stack.tid);
  const effect = effectOf(player, template) ?? refuseWithTip("goods_not_usable");
  takeForUse(player, stack, count);
  effect.apply(player, template, count, stack);
}

/** Takes so many from the stack, if the player may use them now. */
export function takeForUse(player: Player, stack: Stack, count: number): void {
  ensure(count <= MAX_USED_AT_ONCE, "too many at once");
  const template = templateOf(stack.tid);
  const fault = useFault(template, profileOf(player).grade, player.now / SECOND);
  if (fault) refuseWithTip(fault);
  chargeStack(player, stack, count, GoodsReason.Use);
}

/** Every box holds all of its fixed preview (`p9`) and one entry of its random preview (`p10`). */
export function openBoxes(player: Player, box: GoodsTemp, count: number): void {
  const choices = boxContents(player, box.p10);
  const draws = Array.from({ length: count }, () => player.world.pick(choices) ?? []);
  const goods = [...multiplyGoods(boxContents(player, box.p9), count), ...mergeGoods(draws.flat())];
  give(player, goods, GoodsReason.OpenBox);
  boxOpened.emit(player, box, goods);
}

/** An effect of the kind's own comes before that of its son type. */
function effectOf(player: Player, { tid, p1 }: GoodsTemp): GoodsEffect | undefined {
  const effects = player.world.features.list
    .flatMap((feature) => feature.goodsEffects ?? [])
    .filter((effect) => effect.sonType === sonTypeOf(tid));
  return (
    effects.find((effect) => effect.p1 !== undefined && effect.p1 === p1) ??
    effects.find((effect) => effect.p1 === undefined)
  );
}

/*
 * Sells goods and opens the boxes that need more than a plain use. Sales and choice boxes come in
 * as requests of their own, while key boxes and condition boxes are registered as effects of using
 * goods. In each case the refusals come before anything is given.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, SECOND } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { ConsumableType, sonTypeOf } from "@/core/goods/goodsKinds";
import { multiplyGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TipRequest } from "@/items/tips/protocol";
import { boxParts, CHOICE_BOX_TYPES, isBoxConditionMet, keyCost, salePrice } from "@/items/tips/rules";
import { conditionTest } from "../core/conditions";
import { boxContents } from "../core/goods/boxContents";
import { charge, chargeStack, give, giveConfigured, templateOf } from "../core/goods/inventory";
import { findStack, type Stack } from "../core/goods/stacks";
import { openBoxes, takeForUse } from "../core/goods/using";
import { daysPlayed } from "../core/player/profile";

function sell(player: Player, bag: number, id: number, count: number): void {
  const stack = found(findStack(player, bag, id), "no such stack");
  const template = templateOf(stack.tid);
  // Goods that lie in a bag other than the one their template names can't be sold from there.
  ensure(bag === template.nbtype, "it is in use");
  // Priced before the stack is charged, so goods without a price are refused while still whole.
  const price = found(salePrice(template, count), "not for sale");
  chargeStack(player, stack, count, GoodsReason.Use);
  give(player, [price], GoodsReason.Use);
}

function openChoice(player: Player, bag: number, id: number, count: number, choice: number): void {
  const stack = found(findStack(player, bag, id), "no such stack");
  ensure(CHOICE_BOX_TYPES.includes(sonTypeOf(stack.tid)), "it offers no choice");
  // The choice is an index from zero. One past the end finds no part, which ends the request
  // before the box is taken.
  const { previewKey } = found(boxParts(templateOf(stack.tid))[choice], "no such choice");
  takeForUse(player, stack, count);
  // The contents are determined once and then multiplied: three boxes whose contents come to 2 of
  // something give 6, without a separate draw for each box.
  give(player, multiplyGoods(boxContents(player, previewKey), count), GoodsReason.OpenBox);
}

function openWithKeys(player: Player, box: GoodsTemp, count: number): void {
  // The keys for the whole count are charged at once, ahead of the opening.
  charge(player, [found(keyCost(box, count), "it has no key")], GoodsReason.Use);
  openBoxes(player, box, count);
}

function openOnCondition(player: Player, box: GoodsTemp, count: number, { time }: Stack): void {
  // The clock is brought down to seconds, the unit of the stack's time with which the condition is
  // checked.
  const holder = { reached: conditionTest(player), daysPlayed: daysPlayed(player), second: player.now / SECOND };
  ensure(isBoxConditionMet(box, time, holder), "its condition is not met");
  openBoxes(player, box, count);
}

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_BOXES"),
  requests: [
    on(TipRequest.sell, [arg.natural, arg.natural, arg.count], sell),
    on(TipRequest.openChoice, [arg.natural, arg.natural, arg.count, arg.natural], openChoice),
  ],
  goodsEffects: [
    { sonType: ConsumableType.KeyBox, apply: openWithKeys },
    { sonType: ConsumableType.ConditionBox, apply: openOnCondition },
  ],
});

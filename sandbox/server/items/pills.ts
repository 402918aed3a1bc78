/*
 * Registers the effects of two kinds of pill, which differ only in the output they read and the
 * currency they pay.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { ConsumableType, PillKind } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { pillYield } from "@/items/tips/rules";
import { give, giveConfigured } from "../core/goods/inventory";
import type { GoodsEffect } from "../core/goods/using";
import { hourlyOutputOf } from "../pve/hourlyOutputOf";

/** A pill pays some minutes of the player's present hang-up output. */
function outputPill(p1: number, output: "exp" | "gold", tid: number): GoodsEffect {
  return {
    sonType: ConsumableType.Pill,
    p1,
    // The output is looked up when the pill is used and not when the effect is registered, so a
    // stored pill pays by what its holder earns at that moment.
    apply: (player, pill, count) =>
      give(player, [{ tid, count: pillYield(pill, hourlyOutputOf(player)[output], count) }], GoodsReason.Use),
  };
}

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_PILLS"),
  goodsEffects: [outputPill(PillKind.Experience, "exp", Currency.gp), outputPill(PillKind.Gold, "gold", Currency.gold)],
});

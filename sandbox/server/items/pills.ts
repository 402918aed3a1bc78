import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { ConsumableType, PillKind } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { pillYield } from "@/items/tips/rules";
import { hourlyOutput, outputRates } from "@/pve/world/output";
import { conditionTest } from "../core/conditions";
import { give, giveConfigured } from "../core/goods/inventory";
import type { GoodsEffect } from "../core/goods/using";
import { attributesOf } from "../core/player/power";
import { profileOf } from "../core/player/profile";

function outputOf(player: Player) {
  return hourlyOutput(profileOf(player).sections, outputRates(conditionTest(player), attributesOf(player).gpimprate));
}

/** A pill pays some minutes of the player's present hang-up output. */
function outputPill(p1: number, output: "exp" | "gold", tid: number): GoodsEffect {
  return {
    sonType: ConsumableType.Pill,
    p1,
    apply: (player, pill, count) =>
      give(player, [{ tid, count: pillYield(pill, outputOf(player)[output], count) }], GoodsReason.Use),
  };
}

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_PILLS"),
  goodsEffects: [outputPill(PillKind.Experience, "exp", Currency.gp), outputPill(PillKind.Gold, "gold", Currency.gold)],
});

/*
 * Raises rays and rules by thresholds instead of goods. Both paths check that the fairy is gained,
 * find the row, compare the player's progress with the need of the present grade, and add one
 * grade before `announce` tells the client. Rays ask a condition named by the row; rules ask the
 * damage of an element, taken from the player's attributes.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { FairyGrowthRequest, GrowthOp } from "@/fairy/finding/growth/protocol";
import { elementDamage } from "@/fairy/finding/growth/rules/elementDamage";
import { thresholdOf } from "@/fairy/finding/growth/rules/levels";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { conditionTest } from "../../core/conditions";
import { attributesOf } from "../../core/player/power";
import { ensureGained } from "../finding/fairies";
import { announce, growth } from "./growth";

/** Rays and rules cost nothing: each grade waits until the player has come far enough. */
function raiseRay(player: Player, ray: number): void {
  ensureGained(player, Fairy.FiveRays);
  const row = found(rowOf(FairyTrack.FiveRays, ray), "no such ray");
  const { grades } = growth.of(player).fiveRays;
  const need = thresholdOf(row, grades[ray] ?? 0);
  // The need must be above 0, or a grade without a threshold could pass the test for nothing. The
  // row's `p3` says which condition is tested.
  ensure(need > 0 && conditionTest(player)(Number(row.p3), need), "the condition is not reached");
  grades[ray] = (grades[ray] ?? 0) + 1;
  announce(player, "fiveRays");
}

function raiseRule(player: Player, rule: number): void {
  ensureGained(player, Fairy.GodRules);
  const row = found(rowOf(FairyTrack.GodRules, rule), "no such rule");
  const { grades } = growth.of(player).godRules;
  const need = thresholdOf(row, grades[rule] ?? 0);
  // Without `need > 0`, a need of 0 would be met by a player with no such damage at all.
  ensure(need > 0 && elementDamage(attributesOf(player), row) >= need, "too little damage of the element");
  grades[rule] = (grades[rule] ?? 0) + 1;
  announce(player, "godRules");
}

export default defineServerFeature({
  requests: [
    on(FairyGrowthRequest.fiveRay, [GrowthOp.Raise, arg.count], (player, _op, ray) => raiseRay(player, ray)),
    on(FairyGrowthRequest.godRule, [GrowthOp.Raise, arg.count], (player, _op, rule) => raiseRule(player, rule)),
  ],
});

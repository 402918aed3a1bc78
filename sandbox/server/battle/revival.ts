/*
 * Revives a fallen player in a boss fight or on a battleground, free at first and then for a
 * price. The number of revivals is kept in the profile, rises with each one and goes back to zero
 * when the player leaves the map.
 */
import { defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { freeRevivals, revivalPrice } from "@/battle/results/rules";
import { RoomRequest } from "@/battle/room/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { conditionTest } from "../core/conditions";
import { charge } from "../core/goods/inventory";
import { profileOf, updateProfile } from "../core/player/profile";
import { mapLeft } from "../world/maps";
import { awaitsRevival, revive } from "../world/sharedMaps";
import { battleOf } from "./battleground/Battleground";
import { fightOf } from "./bossRoom/Room";

function reviveNow(player: Player): void {
  ensure(awaitsRevival(player), "not dead");
  // The fight may have ended while the request was on its way.
  ensure(fightOf(player) ?? battleOf(player), "the fight is over");
  const used = profileOf(player).scene_revive;
  // With two free revivals, counts of 0 and 1 pass, and the third revival, at 2, is charged.
  if (used >= freeRevivals(conditionTest(player))) {
    charge(player, [{ tid: Currency.point, count: revivalPrice() }], GoodsReason.Purchase);
  }
  updateProfile(player, { scene_revive: used + 1 });
  revive(player);
}

function forgetRevivals(player: Player): void {
  // A count already at zero needs no update.
  if (profileOf(player).scene_revive > 0) updateProfile(player, { scene_revive: 0 });
}

export default defineServerFeature({
  requests: [on(RoomRequest.revive, [], reviveNow)],
  listeners: [when(mapLeft, forgetRevivals)],
});

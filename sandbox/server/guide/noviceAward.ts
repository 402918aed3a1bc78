/*
 * Pays the novice award once per player, guarded by a stored flag that is sent at login and after
 * the claim as 0 or 1.
 */
import { defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { OpenXiuxianPush, OpenXiuxianRequest, XIUXIAN_SWITCH } from "@/guide/novice/protocol";
import { noviceAward } from "@/guide/novice/rules";
import { give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";

const award = playerRecord("noviceAward", () => ({ claimed: false }));

function sendStatus(player: Player): void {
  player.push(OpenXiuxianPush.status, { noviceaward: Number(award.of(player).claimed) });
}

function claim(player: Player): void {
  ensureOpen(player, XIUXIAN_SWITCH);
  ensure(!award.of(player).claimed, "claimed already");
  // Set ahead of `sendStatus`, which reads the flag back from the record.
  award.of(player).claimed = true;
  sendStatus(player);
  give(player, noviceAward(), GoodsReason.Reward);
}

export default defineServerFeature({
  requests: [on(OpenXiuxianRequest.claim, [], claim)],
  onLogin: sendStatus,
  // A seeded veteran starts with the award marked as claimed, so a claim is refused.
  seedVeteran: (player) => Object.assign(award.of(player), { claimed: true }),
});

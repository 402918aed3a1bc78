/*
 * Works out how much a camp pack adds to a camp's yield and pushes the rates of the camps in
 * CAMP_OF_RATE to the player, at login and whenever a camp pack is received.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { PackPush } from "@/shop/packs/protocol";
import { CAMP_OF_RATE, campPack, PackType } from "@/shop/packs/rules";
import { packState } from "./packStates";
import { packReceived } from "./packs";

/** What the player's pack adds to a camp's yield, per mille. */
export function campRate(player: Player, campType: number): number {
  const pack = campPack(campType);
  if (!pack) return 0;
  const { count, unclaimed } = packState(player, pack);
  // A pack counts only once it has been received at least once and nothing of it waits to be
  // claimed. A pack without a rate adds 0.
  return count > 0 && !unclaimed ? (pack.rate ?? 0) : 0;
}

function sendRates(player: Player): void {
  const rates = Object.entries(CAMP_OF_RATE).map(([name, campType]) => [name, campRate(player, campType)]);
  player.push(PackPush.campRates, Object.fromEntries(rates));
}

export default defineServerFeature({
  listeners: [
    when(packReceived, (player, pack) => {
      if (pack.mastype === PackType.Camp) sendRates(player);
    }),
  ],
  onLogin: sendRates,
});

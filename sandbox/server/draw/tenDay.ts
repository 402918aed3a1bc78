/*
 * Registers the ten day draw with nothing but its switch, and gives veterans their configured
 * goods for it.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { LuckType } from "@/draw/shared/protocol";
import { TEN_DAY_SWITCH } from "@/draw/tenDay/protocol";
import { giveConfigured } from "../core/goods/inventory";

export default defineServerFeature({
  draws: { [LuckType.TenDay]: { switchId: TEN_DAY_SWITCH } },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_TEN_DAY_GOODS"),
});

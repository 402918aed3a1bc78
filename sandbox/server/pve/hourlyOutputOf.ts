import type { Player } from "@sandbox/server/runtime";
import { hourlyOutput, type Output, type OutputRates, outputRates } from "@/pve/world/output";
import { conditionTest } from "../core/conditions";
import { lastAttributesOf } from "../core/player/power";
import { profileOf } from "../core/player/profile";

/** The player's bonuses on what his hunt on the road yields. */
export function outputRatesOf(player: Player): OutputRates {
  return outputRates(conditionTest(player), lastAttributesOf(player).gpimprate);
}

/** What the player's hunt on the road yields in an hour, all bonuses included. */
export function hourlyOutputOf(player: Player): Output {
  return hourlyOutput(profileOf(player).sections, outputRatesOf(player));
}

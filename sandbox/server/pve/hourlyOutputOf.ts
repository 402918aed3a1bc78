import type { Player } from "@sandbox/server/runtime";
import { hourlyOutput, type Output, outputRates } from "@/pve/world/output";
import { conditionTest } from "../core/conditions";
import { attributesOf } from "../core/player/power";
import { profileOf } from "../core/player/profile";

/** What the player's hunt on the road yields in an hour, all bonuses included. */
export function hourlyOutputOf(player: Player): Output {
  return hourlyOutput(profileOf(player).sections, outputRates(conditionTest(player), attributesOf(player).gpimprate));
}

import type { Player } from "@sandbox/server/runtime";
import { powerOf } from "../core/player/power";

/** How far luck sways a fight that is decided by power. */
const LUCK = { least: 0.9, most: 1.1 };

/** Decides a fight that nobody plays. `strength` is a share of the player's power. */
export function winsClash(player: Player, cap: number, strength = 1): boolean {
  const luck = LUCK.least + (LUCK.most - LUCK.least) * player.world.random();
  return strength * luck * powerOf(player) >= cap;
}

import type { Player } from "@sandbox/server/runtime";
import { powerOf } from "../core/player/power";
import { residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";

/** How far luck sways a fight that is decided by power. */
const LUCK = { least: 0.9, most: 1.1 };
/** Beside the player's power: who dares to rob him, and finds it worthwhile. */
const RIVALS = { weakest: 0.5, strongest: 1.1 };

/** Decides a fight that nobody plays. `strength` is a share of the player's power. */
export function winsClash(player: Player, cap: number, strength = 1): boolean {
  const luck = LUCK.least + (LUCK.most - LUCK.least) * player.world.random();
  return strength * luck * powerOf(player) >= cap;
}

/** A resident who tries his luck against the player; nobody where no match is to be found. */
export function rivalOf(player: Player): Resident | undefined {
  const own = powerOf(player);
  const isMatch = ({ progress: { power } }: Resident) =>
    power >= RIVALS.weakest * own && power <= RIVALS.strongest * own;
  return player.world.pick(residents(player.world).filter(isMatch));
}

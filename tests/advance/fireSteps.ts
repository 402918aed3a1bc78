import { feedFire, fireOf } from "@sandbox/server/advance/fire";
import type { Player } from "@sandbox/server/runtime";

/** Burns the player's fuel until a step is due. */
export function feedToCap(player: Player): void {
  while (fireOf(player).track.phase === "exp") feedFire(player);
}

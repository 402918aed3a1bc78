import { coupleOf, marry } from "@sandbox/server/couple/couples";
import { personById } from "@sandbox/server/social/people/people";
import { FIRST_RESIDENT } from "@sandbox/server/social/people/Resident";
import type { Game } from "../driver/Game";

/** A wedding with a resident, unless the player has one. */
export async function beMarried(game: Game): Promise<void> {
  await game.onServer((player) => {
    if (!coupleOf(player)) marry(player, personById(player.world, FIRST_RESIDENT + 6), 2);
  });
}

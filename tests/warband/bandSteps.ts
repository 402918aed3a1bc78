/*
 * Puts the player into a new band, settles them in it and admits up to two online residents who
 * have no band yet. A player who already has a band is left as they are, so a second call changes
 * nothing.
 */
import { residents } from "@sandbox/server/social/people/people";
import { bandOf, createBand } from "@sandbox/server/warband/bands";
import { admit, settle } from "@sandbox/server/warband/membership";
import type { Game } from "../driver/Game";

/** A band of the player's and two residents who are there. */
export async function foundBand(game: Game): Promise<void> {
  await game.onServer((player) => {
    if (bandOf(player)) return;
    const band = createBand(player.world, "新队", player);
    settle(band, player);
    const free = residents(player.world).filter((person) => person.online && !bandOf(person));
    for (const person of free.slice(0, 2)) admit(band, person);
  });
}

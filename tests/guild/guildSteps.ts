import { createGuild, guildOf } from "@sandbox/server/guild/guilds";
import { admit, apply, settle } from "@sandbox/server/guild/membership";
import { residents } from "@sandbox/server/social/people/people";
import type { Game } from "@tests/driver/Game";
import { GuildRequest } from "@/guild/model/protocol";

/** Has the player study the first discipline until its third advance is due, and its first element. */
export async function study(game: Game): Promise<void> {
  const { college, collegeElement } = GuildRequest;
  await game.evaluate(
    ({ App }, [upgrade, element]) => {
      for (const kind of [2, 1, 1, 1, 1, 1, 2, 1, 1, 1, 1, 1]) App.socket.sendArgs(upgrade, kind, 1);
      App.socket.sendArgs(element, 1);
    },
    [college, collegeElement] as const,
  );
}

/** Makes a player without a guild the leader of one with some residents, and with others who want to join. */
export async function foundGuild(game: Game): Promise<void> {
  await game.onServer((player) => {
    if (guildOf(player)) return;
    const guild = createGuild(player.world, "云岫", player);
    const free = residents(player.world).filter((person) => !guildOf(person));
    for (const person of free.slice(0, 8)) admit(guild, person);
    for (const person of free.slice(8, 11)) apply(guild, person);
    settle(guild, player);
  });
}

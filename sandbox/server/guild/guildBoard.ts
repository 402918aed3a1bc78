/*
 * Turns a score for guilds into a rank board on which guilds compete, and finds a player's own row
 * by the id of his guild.
 */
import type { World } from "@sandbox/server/runtime";
import { cardOf } from "../social/people/people";
import type { RankBoard } from "../social/ranks/RankBoard";
import { allGuilds, type Guild, guildOf, leaderOf } from "./guilds";

interface GuildBoard extends Omit<RankBoard, "contestants" | "idOf"> {
  score(world: World, guild: Guild): number;
}

/** A list of guilds, each with its leader's card. */
export function guildBoard({ score, ...rest }: GuildBoard): RankBoard {
  return {
    ...rest,
    // Zero stands for a player who is in no guild.
    idOf: (player) => guildOf(player)?.id ?? 0,
    // Scores are rounded down, so 12.9 ranks as 12.
    contestants: (world) =>
      allGuilds(world).map((guild) => ({
        id: guild.id,
        score: Math.floor(score(world, guild)),
        entry: () => ({ ...cardOf(leaderOf(world, guild)), familyn: guild.name }),
      })),
  };
}

import type { World } from "@sandbox/server/runtime";
import { nearest } from "@/core/utils/lists";
import type { Guild } from "../guilds";
import { hasPlayers, strengthOf } from "./rosters";

/** Any of so many that are nearest in strength may be the foe, so that nobody meets and beats the same one every time. */
const RIVALS = 3;

/**
 * Pairs those who have signed up with others about as strong; guilds with players meet one another first. Of an odd
 * number the last meets a guild of residents, which then fights twice.
 */
export function pairGuilds(world: World, guilds: readonly Guild[]): [Guild, Guild][] {
  const rated = guilds
    .map((guild) => ({ guild, strength: strengthOf(world, guild), isPlayed: hasPlayers(world, guild) }))
    .sort((a, b) => Number(b.isPlayed) - Number(a.isPlayed) || b.strength - a.strength);
  const pairs: [Guild, Guild][] = [];
  while (rated.length > 1) {
    const [first] = rated.splice(0, 1);
    const rival = first && rivalFor(world, rated, first.strength, first.isPlayed);
    if (!first || !rival) break;
    rated.splice(rated.indexOf(rival), 1);
    pairs.push([first.guild, rival.guild]);
  }
  const [odd] = rated;
  const stand = odd && standIn(world, guilds, odd.guild);
  if (odd?.isPlayed && stand) pairs.push([odd.guild, stand]);
  return pairs;
}

interface Rated {
  guild: Guild;
  strength: number;
  isPlayed: boolean;
}

function rivalFor(world: World, rated: readonly Rated[], strength: number, isPlayed: boolean): Rated | undefined {
  const equals = rated.filter((each) => each.isPlayed === isPlayed);
  const choices = equals.length > 0 ? equals : rated;
  return world.pick(nearest(choices, RIVALS, (each) => Math.abs(each.strength - strength)));
}

/** A guild of residents that is about as strong, and fights for whoever has no other foe. */
export function standIn(world: World, guilds: readonly Guild[], lonely: Guild): Guild | undefined {
  const own = strengthOf(world, lonely);
  const able = guilds.filter((guild) => guild.id !== lonely.id && !hasPlayers(world, guild));
  return world.pick(nearest(able, RIVALS, (guild) => Math.abs(strengthOf(world, guild) - own)));
}

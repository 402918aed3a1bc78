import { defineServerFeature, type World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { isPositionFull, Position } from "@/guild/model/positions";
import { isResident } from "../social/people/people";
import { type Guild, leaderOf, membersOf } from "./guilds";
import { appointTo } from "./membership";

/** So many times what a member usually does for the guild earns a player a position. */
const MERIT = 2;

/**
 * A resident who leads makes officers of the players who do the most, one step at a time. Where all places are taken, a
 * player changes places with a resident who does less.
 */
function promotePlayers(world: World, guild: Guild): void {
  if (!isResident(leaderOf(world, guild))) return;
  const people = membersOf(world, guild);
  const doneBy = ({ id }: { id: number }) => guild.members[id]?.activity ?? 0;
  const wanted = (MERIT * sumOf(people, doneBy)) / people.length;
  for (const player of people.filter((person) => !isResident(person) && doneBy(person) > wanted)) {
    const present = guild.members[player.id]?.pd ?? Position.Member;
    const next = present - 1;
    if (next < Position.Deputy) continue;
    if (isPositionFull(Object.values(guild.members), next)) {
      const holders = people.filter((person) => isResident(person) && guild.members[person.id]?.pd === next);
      const [idlest] = holders.sort((a, b) => doneBy(a) - doneBy(b));
      if (!idlest || doneBy(idlest) >= doneBy(player)) continue;
      appointTo(guild, idlest, present);
    }
    appointTo(guild, player, next);
  }
}

export default defineServerFeature({ guildDeeds: promotePlayers });

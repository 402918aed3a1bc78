import type { World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { SQUADS } from "@/guild/formation/stands";
import type { WarHistory } from "@/guild/war/protocol";
import { cardOf, isResident, type Person } from "../../social/people/people";
import { type Guild, guildRecord, membersOf } from "../guilds";

/** What a guild brings to a war. */
export interface Roster {
  /** The day of the war that it is about. */
  event: number;
  hasSigned: boolean;
  squads: Record<number, number[]>;
  /** The battle that it takes part in. */
  battle: number;
}

const MOST_HISTORY = 20;

const rosters = guildRecord("guildWarRosters", (): Roster => ({ event: 0, hasSigned: false, squads: {}, battle: 0 }));
export const histories = guildRecord("guildWarHistory", () => ({ wars: [] as WarHistory[] }));

/** What was for another war is forgotten. */
export function rosterOf(world: World, guild: Guild, event: number): Roster {
  const roster = rosters.of(world, guild);
  if (roster.event !== event) Object.assign(roster, { event, hasSigned: false, squads: {}, battle: 0 });
  return roster;
}

export function noteWar(world: World, guild: Guild, war: WarHistory): void {
  const record = histories.of(world, guild);
  record.wars = [...record.wars, war].slice(-MOST_HISTORY);
}

export const strengthOf = (world: World, guild: Guild): number =>
  sumOf(membersOf(world, guild), (member) => cardOf(member).cap);

export const hasPlayers = (world: World, guild: Guild): boolean =>
  membersOf(world, guild).some((member) => !isResident(member));

/** Players stand before residents, who fill the squads up. */
export function joinSquad(world: World, guild: Guild, { squads }: Roster, person: Person, squad: number): void {
  for (const members of Object.values(squads)) {
    const at = members.indexOf(person.id);
    if (at >= 0) members.splice(at, 1);
  }
  squads[squad] ??= [];
  const members = squads[squad];
  const residentIds = new Set(
    membersOf(world, guild)
      .filter(isResident)
      .map(({ id }) => id),
  );
  const firstResident = members.findIndex((id) => residentIds.has(id));
  members.splice(firstResident < 0 || isResident(person) ? members.length : firstResident, 0, person.id);
}

/** Whoever has left the guild leaves his squad, and the residents who stand in none join the smallest. */
export function completeSquads(world: World, guild: Guild, roster: Roster): void {
  for (const [squad, members] of Object.entries(roster.squads)) {
    roster.squads[Number(squad)] = members.filter((id) => id in guild.members);
  }
  const placed = new Set(Object.values(roster.squads).flat());
  for (const member of membersOf(world, guild)) {
    if (!isResident(member) || placed.has(member.id)) continue;
    const sizeOf = (squad: number) => roster.squads[squad]?.length ?? 0;
    const [smallest = 1] = [...SQUADS].sort((a, b) => sizeOf(a) - sizeOf(b));
    joinSquad(world, guild, roster, member, smallest);
  }
}

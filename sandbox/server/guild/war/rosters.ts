import type { World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import type { WarHistory } from "@/guild/war/protocol";
import { nothing } from "../../social/groups";
import { capOf, isResident } from "../../social/people/people";
import type { Squads } from "../formation/squads";
import { type Guild, guildRecord, membersOf } from "../guilds";

/** What a guild brings to a war. */
export interface Roster {
  /** The day of the war that it is about. */
  event: number;
  hasSigned: boolean;
  squads: Squads;
  /** The battle that it takes part in. */
  battle: number;
}

const MOST_HISTORY = 20;

const rosters = guildRecord(
  "guildWarRosters",
  nothing,
  (): Roster => ({ event: 0, hasSigned: false, squads: {}, battle: 0 }),
);
export const histories = guildRecord("guildWarHistory", nothing, () => ({ wars: [] as WarHistory[] }));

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
  sumOf(membersOf(world, guild), (member) => capOf(member));

export const hasPlayers = (world: World, guild: Guild): boolean =>
  membersOf(world, guild).some((member) => !isResident(member));

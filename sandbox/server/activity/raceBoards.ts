import type { Player, World } from "@sandbox/server/runtime";
import { raceRewards } from "@/activity/races/raceRewards";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import type { RankType } from "@/social/ranks/RankType";
import { badgeOf } from "../guild/badge";
import { guildOf, membersOf } from "../guild/guilds";
import { isResident, type Person } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { guildBoard } from "../social/ranks/guildBoard";
import { peopleBoard, type RankBoard } from "../social/ranks/RankBoard";
import { rankScoreOf } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, isUnseen } from "./ActivityRun";
import { type ActivityRow, progressOfRound } from "./schedule";
import { keepBest, nothing, unclaimed } from "./unclaimed";

/** A ranking list that belongs to the rounds of an activity, and pays by mail as each of them ends. */
export interface Race {
  list: RankType;
  activity: number;
  /** Its `p1`, where several activities of the type race in turn. */
  p1?: number;
  /** What the keenest resident reaches by the end. A player must be able to do more, also without paying. */
  keenest: number;
  /** The points of its smallest deed, where that is not 1: scores are multiples of it. */
  step?: number;
  /** Races that count the same deeds share this name, so that a resident has one score in all of them. */
  deeds?: string;
  /** Half of the residents stand for the players of other servers, and stay out of it. */
  isLocal?: boolean;
}

interface RunningRace {
  row: ActivityRow;
  round: number;
  share: number;
}

/** The race that is on, up to and with the midnight that ends it. */
export function raceNow(world: World, { activity, p1 }: Pick<Race, "activity" | "p1">): RunningRace | undefined {
  let begins: RunningRace | undefined;
  for (const row of TemplateManager.getRows("funnytemp")) {
    if (row.type !== activity || (p1 !== undefined && row.p1 !== p1)) continue;
    const progress = progressOfRound(world, row);
    if (progress?.share) return { row, ...progress };
    if (progress) begins = { row, ...progress };
  }
  return begins;
}

/** Residents gain evenly through the race. Most do little. */
function residentScore(resident: Resident, race: Race): number {
  if (race.isLocal && resident.id % 2 === 1) return 0;
  const now = raceNow(resident.world, race);
  const deeds = race.deeds ?? `${race.list} ${now?.row.id}`;
  const keenness = resident.zeal(`race ${deeds} ${now?.round}`, 3);
  const { keenest, step = 1 } = race;
  return Math.floor((keenest * keenness * (now?.share ?? 0)) / step) * step;
}

/** How a race's list pays, whoever its contestants are. */
export const raceTerms = (race: Omit<Race, "keenest">): Omit<RankBoard, "contestants" | "idOf"> => ({
  rewards: raceRewards(race.list),
  period: (world) => raceNow(world, race)?.share === 1,
  rests: (world) => raceNow(world, race) === undefined,
  mailedAs: (world) => raceNow(world, race)?.row.describe ?? "",
  leastScore: (world) => raceNow(world, race)?.row.p2 ?? 0,
});

/** The same where guilds race. */
export const guildRaceTerms = (race: Omit<Race, "keenest">) => ({
  ...raceTerms(race),
  isFor(player: Player): boolean {
    const now = raceNow(player.world, race);
    return now !== undefined && !isUnseen(player, now.row);
  },
});

export const raceBoard = (race: Race): RankBoard =>
  peopleBoard({
    ...raceTerms(race),
    score: (player) => rankScoreOf(player, race.list),
    residentScore: (resident) => residentScore(resident, race),
    entry: badgeWorn,
  });

/** What a contestant's guild wears. */
function badgeWorn(person: Person): { badge?: number } {
  const guild = guildOf(person);
  return guild ? { badge: badgeOf(person.world, guild) } : {};
}

const memberScore = (member: Person, race: Race): number =>
  isResident(member) ? residentScore(member, race) : rankScoreOf(member, race.list);

/** The same among guilds, by what their members have done. */
export const guildRaceBoard = (race: Race): RankBoard =>
  guildBoard({ ...guildRaceTerms(race), score: (member) => memberScore(member, race) });

/** A race whose first tier is a gift for everyone who looks at it. The others only tell what the places earn. */
export const raceWithGift: ActivityKind = {
  progress: ({ activity: { bagList } }, tier) => (tier.id === bagList[0]?.id ? tier.totalFinish : 0),
  untaken: nothing,
};

/** Goals for a player's guild. How far it has come is noted with him, as that outlives the race and his membership. */
export const guildGoals = (race: Race): ActivityKind => ({
  measure: (run) => void keepBest(run, guildRaceScore(run.player, race)),
  untaken: unclaimed,
});

/** After a deed that counts for the goals of a type, which would else be noted within the minute. */
export function followGuild(player: Player, goals: number): void {
  for (const run of ActivityRun.ofType(player, goals)) run.kind.measure?.(run);
}

/** What the player's guild has reached together. */
function guildRaceScore(player: Player, race: Race): number {
  const guild = guildOf(player);
  return guild ? Math.floor(sumOf(membersOf(player.world, guild), (member) => memberScore(member, race))) : 0;
}

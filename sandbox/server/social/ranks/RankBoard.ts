import { DAY, type Player, type World, weekOf } from "@sandbox/server/runtime";
import type { RankEntry } from "@/social/ranks/protocol";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { allPeople, cardOf, isResident, type Person } from "../people/people";
import type { Resident } from "../people/Resident";
import { rankScoreOf } from "./tally";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** The ranking lists that this feature keeps, by `RankType`. */
    rankBoards?: Readonly<Record<string, RankBoard>>;
  }
}

export interface Contestant {
  /** Of the person or guild. */
  id: number;
  score: number;
  entry(): Omit<RankEntry, "score">;
}

/** Splits a list: only those of the same division compete, and each has rewards of its own. */
export interface RankDivisions {
  all(): readonly number[];
  of(person: Person): number;
  rewards(division: number): RankRewards;
}

/** One ranking list. Its places are worked out when somebody asks, so a score needs no upkeep. */
export interface RankBoard {
  /** In any order. A score of 0 gives no place. */
  contestants(world: World, division?: number): Contestant[];
  /** The contestant who stands for the player. */
  idOf(player: Player): number;
  /** Whether the player has come as far as what the list is about. If not, he has no part in what his guild is paid for it. */
  isFor?(player: Player): boolean;
  /** Paid by place once the period is over, to those who claim it. */
  rewards?: RankRewards;
  /** In place of `rewards`. It needs `mailedAs`, as a player may have changed division before he could claim. */
  divisions?: RankDivisions;
  period?: RankPeriod;
  /** Whether no period is on. The list then shows how the last one has ended. */
  rests?(world: World): boolean;
  /** Which season has just ended, for rewards that change with it. Asked at midnight. */
  endedSeason?(world: World): number;
  /** Names the list in the mail that brings the rewards as a period ends. Without it they wait to be claimed. */
  mailedAs?(world: World): string;
  /** The lowest score that has a place, where that is not 1. */
  leastScore?(world: World, division?: number): number;
}

export const rewardsIn = ({ rewards, divisions }: RankBoard, division: number | undefined): RankRewards | undefined =>
  division === undefined ? rewards : divisions?.rewards(division);

/** Chooses those who compete in a division; all of them where there is none. */
export const competing =
  (divisions: RankDivisions | undefined, division: number | undefined) =>
  (person: Person): boolean =>
    division === undefined || divisions?.of(person) === division;

/** Asked at midnight: whether a period ends with the day that is over. */
export type RankPeriod = (world: World) => boolean;

export const everyDays =
  (days: number): RankPeriod =>
  ({ openDay }) =>
    (openDay - 1) % days === 0;

/** Ends with each Sunday. */
export const everyWeek: RankPeriod = ({ now }) => weekOf(now) !== weekOf(now - DAY);

interface PeopleBoard extends Omit<RankBoard, "contestants" | "idOf"> {
  score(player: Player): number;
  /** What a resident has reached by now. Without it the list is for accounts alone. */
  residentScore?(resident: Resident): number;
  /** What the list shows beyond the person's card. */
  entry?(person: Person): Partial<RankEntry>;
}

/** A list of players and residents. */
export function peopleBoard({ score, residentScore, entry, ...rest }: PeopleBoard): RankBoard {
  const scoreOf = (person: Person) => (isResident(person) ? (residentScore?.(person) ?? 0) : score(person));
  return {
    ...rest,
    idOf: (player) => player.id,
    contestants: (world, division) =>
      allPeople(world)
        .filter(competing(rest.divisions, division))
        .map((person) => ({
          id: person.id,
          score: Math.floor(scoreOf(person)),
          entry: () => ({ ...cardOf(person), ...entry?.(person) }),
        })),
  };
}

/** A list of players and residents by what `addRankScore` has counted for them. */
export function talliedBoard(type: string, terms: Omit<PeopleBoard, "score" | "residentScore">): RankBoard {
  const score = (person: Person) => rankScoreOf(person, type);
  return peopleBoard({ ...terms, score, residentScore: score });
}

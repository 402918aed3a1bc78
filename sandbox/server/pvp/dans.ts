import { type World, worldRecord } from "@sandbox/server/runtime";
import { DAN_RANKS } from "@/pvp/danBattle/rules";
import { isResident, personById, residents } from "../social/people/people";

/** How many ranks a dan has. */
const RANKS = 24;

/** The people of each dan in the order of their ranks, the lowest dan first. It begins with residents by their power. */
const ladder = worldRecord("danLadder", (world) => {
  const byPower = residents(world)
    .sort((a, b) => a.progress.power - b.progress.power)
    .map(({ id }) => id);
  return { dans: DAN_RANKS.map((_, dan) => byPower.slice(dan * RANKS, (dan + 1) * RANKS).reverse()) };
});

export interface DanPlace {
  /** From 1. */
  dan: number;
  /** From 1; 0 for somebody who has yet to win a place of the first dan. */
  rank: number;
}

export const peopleOfDan = (world: World, dan: number): readonly number[] => ladder.of(world).dans[dan - 1] ?? [];

export function danPlaceOf(world: World, id: number): DanPlace {
  const { dans } = ladder.of(world);
  const dan = dans.findIndex((people) => people.includes(id));
  return dan < 0 ? { dan: 1, rank: 0 } : { dan: dan + 1, rank: (dans[dan]?.indexOf(id) ?? -1) + 1 };
}

/** Those who have outgrown the others go up. Players keep the ranks that they have won. */
export function rankResidents(world: World): void {
  const { dans } = ladder.of(world);
  const people = dans.flat().map((id) => personById(world, id));
  const weakestFirst = people.filter(isResident).sort((a, b) => a.progress.power - b.progress.power);
  const isPlayers = new Set(people.filter((person) => !isResident(person)).map(({ id }) => id));
  for (const dan of dans) {
    for (let place = dan.length - 1; place >= 0; place--) {
      if (!isPlayers.has(dan[place] ?? 0)) dan[place] = weakestFirst.shift()?.id ?? 0;
    }
  }
}

/**
 * The winner takes the loser's rank, if it is better. Whoever beats a first place goes up to the last rank of the next
 * dan, whose holder comes down. Gives all who have moved.
 */
export function takeRank(world: World, winner: number, loser: number): number[] {
  const { dans } = ladder.of(world);
  const own = danPlaceOf(world, winner);
  const target = danPlaceOf(world, loser);
  const people = dans[own.dan - 1] ?? [];
  const next = dans[own.dan];
  if (target.dan !== own.dan || target.rank === 0 || (own.rank > 0 && own.rank < target.rank)) return [];
  const replaced = target.rank === 1 && next ? next.pop() : undefined;
  if (replaced !== undefined && next) {
    next.push(winner);
    if (own.rank > 0) people[own.rank - 1] = replaced;
    else people.splice(-1, 1, replaced);
    return [winner, replaced];
  }
  if (own.rank > 0) {
    people[target.rank - 1] = winner;
    people[own.rank - 1] = loser;
    return [winner, loser];
  }
  people.splice(target.rank - 1, 0, winner);
  people.splice(RANKS);
  return [winner, loser];
}

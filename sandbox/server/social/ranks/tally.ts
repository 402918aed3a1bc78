import { type World, worldCollection } from "@sandbox/server/runtime";
import type { Person } from "../people/people";

/** Points of one period by list and person. */
const tallies = worldCollection<Record<number, number>>("rankTallies");

/** A person, or a guild by its id. */
type Scorer = Pick<Person, "world" | "id">;

/** Counts towards a list whose scores start afresh with each period. */
export function addRankScore({ world, id }: Scorer, type: string, points: number): void {
  const scores = tallies.get(world, type) ?? {};
  scores[id] = (scores[id] ?? 0) + points;
  tallies.set(world, type, scores);
}

export const rankScoreOf = ({ world, id }: Scorer, type: string): number => tallies.get(world, type)?.[id] ?? 0;

/** The scores of everybody who has one. */
export const talliedScores = (world: World, type: string): number[] => Object.values(tallies.get(world, type) ?? {});

export const clearTally = tallies.delete;

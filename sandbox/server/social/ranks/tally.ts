import { type Player, worldCollection } from "@sandbox/server/runtime";

/** Points of one period by list and player. */
const tallies = worldCollection<Record<number, number>>("rankTallies");

/** Counts towards a list whose scores start afresh with each period. */
export function addRankScore(player: Player, type: string, points: number): void {
  const { world, id } = player;
  const scores = tallies.get(world, type) ?? {};
  tallies.set(world, type, { ...scores, [id]: (scores[id] ?? 0) + points });
}

export const rankScoreOf = (player: Player, type: string): number => tallies.get(player.world, type)?.[player.id] ?? 0;

export const clearTally = tallies.delete;

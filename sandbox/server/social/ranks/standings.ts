import { type Features, found, type World } from "@sandbox/server/runtime";
import type { RankEntry } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import { maxPlace, OPEN_END, type RankRewards } from "@/social/ranks/rankSteps";
import type { Contestant, RankBoard } from "./RankBoard";

const USUAL_LENGTH = 20;
const MOST_ENTRIES = 100;

/** Among equals, whoever has played longer leads. */
const byScore = (a: Contestant, b: Contestant) => b.score - a.score || a.id - b.id;

const boardsIn = (list: Features["list"]): Map<string, RankBoard> =>
  new Map(list.flatMap(({ rankBoards = {} }) => Object.entries(rankBoards)));

/** Every list, by its type. */
export const boardsOf = ({ features }: World): Map<string, RankBoard> => features.derive(boardsIn);

export const boardOf = (world: World, type: string): RankBoard => found(boardsOf(world).get(type), "no such list");

/** Everyone who has a place, the first one first; also for whoever has asked for the contestants already. */
export function standingsOf(
  world: World,
  board: RankBoard,
  division?: number,
  contestants = board.contestants(world, division),
): Contestant[] {
  const least = Math.max(1, board.leastScore?.(world, division) ?? 1);
  return contestants.filter(({ score }) => score >= least).sort(byScore);
}

/** Who leads a list, or a division of it. */
export function leaderIn(world: World, type: RankType, division?: number) {
  const [leader] = standingsOf(world, boardOf(world, type), division);
  return leader && { score: leader.score, ...leader.entry() };
}

/** Also of somebody who has no place. */
export const scoreOf = (world: World, board: RankBoard, id: number, division?: number): number =>
  board.contestants(world, division).find((contestant) => contestant.id === id)?.score ?? 0;

export const placeOf = (standings: readonly Contestant[], id: number): number =>
  standings.findIndex((contestant) => contestant.id === id) + 1;

/** The entries that are shown. */
export function listOf(rewards: RankRewards | undefined, standings: readonly Contestant[]): RankEntry[] {
  const rewarded = maxPlace(rewards?.ends ?? []);
  const length = rewarded === OPEN_END ? MOST_ENTRIES : Math.max(rewarded, USUAL_LENGTH);
  return standings.slice(0, length).map(({ score, entry }) => ({ ...entry(), score }));
}

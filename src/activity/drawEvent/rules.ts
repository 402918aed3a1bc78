import type { RankType } from "@/social/ranks/RankType";

/** The activities of an event round a draw, in the order of their tabs. */
export type DrawEventPart = "draw" | "tasks" | "guildTasks" | "shop" | "packs" | "login" | "rank" | "guildRank";

/** An event round one draw: its draws finish tasks, open the floors of a shop, and count in two ranking lists. */
export interface DrawEvent {
  luckType: number;
  switchId: number;
  /** The activity type of each part. */
  types: Readonly<Record<DrawEventPart, number>>;
  list: RankType;
  guildList: RankType;
  /** What a draw brings besides its prize. The shop takes it. */
  coin: number;
}

interface RoundTask {
  haveGet: number;
  totalGet: number;
  getConditionInfo(): { p1: number; p2: number } | undefined;
}

/** The tasks of a draw come in rounds. A task's `p2` counts the rounds before its own, and `p1` marks a round's great reward. */
export const roundOf = (task: RoundTask): number => (task.getConditionInfo()?.p2 ?? 0) + 1;
export const isGreatReward = (task: RoundTask): boolean => Boolean(task.getConditionInfo()?.p1);

/** The first round in which something is left to claim, or else the last. */
export function currentRound(tasks: readonly RoundTask[]): number {
  const open = tasks.filter(({ haveGet, totalGet }) => haveGet < totalGet);
  return open.length > 0 ? Math.min(...open.map(roundOf)) : Math.max(1, ...tasks.map(roundOf));
}

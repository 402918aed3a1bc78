import { push, request } from "@/core/net/messages";
import type { RankEntry } from "@/social/ranks/protocol";

/** The winners of the finished races, by the number of the race; without a name if nobody took part. */
export type GameOpenWinners = Record<number, RankEntry>;

export const GameOpenPush = { step: push<GameOpenWinners>(1164) };

export const GameOpenRequest = {
  /** Asks for the winner of a finished race. */
  step: request<[empty: null, step: number]>(1066),
};

/** The packs and the tabs of packs and tasks are shown while it is open. */
export const GAME_OPEN_SWITCH = 382;

/** The banner over the finished races. */
export const LAST_RACES_BANNER = 32_868;

/** The tabs of its frame, by which the activity's `p4` lists them: "1,2,3,4|7,8". */
export const GameOpenTab = { Packs1: 1, Packs2: 2, Tasks1: 3, Tasks2: 4, Tasks3: 5, Rank: 7, LastRanks: 8 } as const;

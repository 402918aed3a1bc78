import { push, request } from "@/core/net/messages";

declare module "@/core/player/protocol" {
  interface PopInfo {
    /** The targets of the chapter boxes that have been claimed. */
    isReceive?: number[];
  }
}

/** A player's place on the road. The score is the chapter. */
export interface WorldRankEntry {
  uid: number;
  name: string;
  sex: number;
  head?: number;
  hfrm?: number;
  svip?: number;
  cap: number;
  score: number;
}

export const WORLD_SWITCH = 30430;
export const WORLD_JUMP = 430;
export const WORLD_RANK_LENGTH = 20;
export const CHAPTER_BOX = 309;

export const WorldPage = { Road: 0, Map: 2 } as const;

export const WorldPush = { rank: push<WorldRankEntry[]>(30430) };

export const WorldRequest = {
  rank: request(30430),
  chapterBox: request<[target: number]>(30431),
};

import { push, request } from "@/core/net/messages";
import type { RankEntry } from "@/social/ranks/protocol";

declare module "@/core/player/protocol" {
  interface PopInfo {
    /** The targets of the chapter boxes that have been claimed. */
    isReceive?: number[];
  }
}

export const WORLD_SWITCH = 30430;
export const WORLD_JUMP = 430;
export const CHAPTER_BOX = 309;

/** So many players are shown in each world chapter. */
export const TRAVELLERS = 3;

export const WorldPage = { Road: 0, Map: 2 } as const;

export const WorldPush = {
  /** The foremost players who are in a world chapter. */
  travellers: push<{ worldChapter: number; people: RankEntry[] }>(30435),
};

export const WorldRequest = {
  chapterBox: request<[target: number]>(30431),
  travellers: request<[worldChapter: number]>(30435),
};

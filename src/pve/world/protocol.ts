import { request } from "@/core/net/messages";

declare module "@/core/player/protocol" {
  interface PopInfo {
    /** The targets of the chapter boxes that have been claimed. */
    isReceive?: number[];
  }
}

export const WORLD_SWITCH = 30430;
export const WORLD_JUMP = 430;
export const CHAPTER_BOX = 309;

export const WorldPage = { Road: 0, Map: 2 } as const;

export const WorldRequest = {
  chapterBox: request<[target: number]>(30431),
};

import { request } from "@/core/net/messages";

declare module "@/world/map/protocol" {
  interface MapResult {
    /** The chapter whose boss was fought. */
    chapter?: number;
  }
}

export const BossRequest = {
  /** Begins the fight against the current chapter's boss. */
  mainBoss: request<[mapId: number]>(32201),
};

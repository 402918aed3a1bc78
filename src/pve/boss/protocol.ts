import { request } from "@/core/net/messages";

declare module "@/world/map/protocol" {
  interface MapResult {
    /** The chapter whose boss was fought. */
    chapter?: number;
  }
}

/** The scene type of the places where a boss that was beaten long ago is fought once more. */
export const REPLAY_SCENE = 32202;
/** The preview key of what the day's first victory there gives. */
export const REPLAY_PRIZE = "replayed_boss";

export const BossRequest = {
  /** Begins the fight against the current chapter's boss, or on a map of its own against the one who stands there. */
  mainBoss: request<[mapId: number]>(32201),
};

import { push, request } from "@/core/net/messages";

/** A player as a result names them. */
export interface ResultPlayer {
  name: string;
  sex?: number;
  hfrm?: number;
  head?: number;
  vip?: number;
  svip?: number;
}

declare module "@/world/map/protocol" {
  interface MapResult {
    /** The damage that the player dealt, and the boss's left and full life. */
    damage?: number;
    nhp?: number;
    mhp?: number;
    /** The fight was lost to the clock. */
    timeout?: boolean;
    /** Who owned the boss, who dealt the most damage, and who the last blow. */
    owner_player?: ResultPlayer;
    no1_player?: ResultPlayer;
    lase_player?: ResultPlayer;
  }
}

export const RoomPush = {
  /** The server second at which the fight is lost, and whether the map itself counts down to it. */
  deadline: push<{ second: number; hasMeter?: boolean }>(30511),
};

export const RoomRequest = {
  /** Ends the wait after a death, for a free revival or else for the price. */
  revive: request(30511),
};

import { request } from "@/core/net/messages";

declare module "../campaign/protocol" {
  interface TaleInfo {
    /** The challenges bought today. */
    buyCount?: number;
  }
}

/** The tabs of the shura realm, whose keys are also its pages. Other features add theirs by `addHubTab`. */
export const ShuraTab = { Shura: 0, Demon: 1, WorldBoss: 3 } as const;

export const SHURA_SWITCH = 32271;
/** The type of its button in the top bar. */
export const SHURA_BUTTON = "shura";

/** Using one gives a challenge. */
export const SHURA_TICKET = 500401030;
/** Its `p1`, as for pills. */
export const SHURA_TICKET_KIND = 32271;
/** The name under which the screen asks for the challenges. */
export const SHURA_UI_DATA = "DEVILDOM_BOSS";

export const ShuraRequest = { buy: request(32271) };

import { push } from "@/core/net/messages";

/** A fight that goes on after the player has lost his link, and the server second at which it ends. */
export interface UnfinishedFight {
  mapId: number;
  ends: number;
}

export const UnfinishedPush = { fight: push<UnfinishedFight>(30119) };

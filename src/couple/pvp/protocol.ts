import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { push, request } from "@/core/net/messages";
import type { PersonCard } from "@/social/people/PersonCard";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /**
     * By index: 1 the ticket, 2 how many of them a run takes, 3 the price of one, 4 how many can be bought a day, 5 the
     * lives of a run, 6 the score of a win.
     */
    CP_PVP_CONF: number[];
    /** The victories of one run that open the boxes, ascending. */
    CP_PVP_BOX_TARGET: number[];
  }
}
ConfigManager.instance.define("CP_PVP_CONF", asNumbers);
ConfigManager.instance.define("CP_PVP_BOX_TARGET", asNumbers);

export const PVP_SWITCH = 539;
/** The scene type of the duels' map. */
export const PVP_SCENE = 99;
export const PVP_TICKET = 307_700_002;
export const PVP_JUMP = 31441;

export interface PvpInfo {
  /** The lives and victories of the run; without lives there is none. */
  life: number;
  round: number;
  /** The most victories of a run this week. */
  max: number;
  /** The tickets that the player has bought today, and the boxes taken this week, as bits. */
  buy: number;
  box: number;
  /** The season of the weekly ranking, from 1. */
  step: number;
}

/** One of the other couple, with its unit on the map. */
export interface Rival extends Partial<PersonCard> {
  uid: number;
  node: number;
}

export const PvpPush = {
  info: push<PvpInfo>(1283),
  /** Whom the couple meets, where, and the server second at which the duel ends. */
  match: push<{ map: number; end: number; foes: Rival[] }>(1284),
};

/** What `PvpRequest.act` does; a claim names its box, from 1. */
export const PvpOp = { Enter: 1, Buy: 2, Fight: 3, Claim: 4 } as const;

export const PvpRequest = {
  act: request<[op: number, box: number]>(31441),
};

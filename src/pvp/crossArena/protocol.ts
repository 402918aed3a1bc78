import { push, request } from "@/core/net/messages";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";

/** The scene types of its two maps. */
export const LADDER_SCENE = 24;
export const FINALS_SCENE = 25;
export const CROSS_ARENA_JUMP = 32621;
export const CROSS_ARENA_TICKET = 500_401_070;
/** What tells its effect apart from those of other tickets. */
export const CROSS_ARENA_TICKET_KIND = 32621;
export const CROSS_ARENA_UI_DATA = "cross1v1";
/** The line of its target packs. */
export const CROSS_TARGETS = 3;
/** The condition on the matches of a lifetime. */
export const CROSS_MATCHES_CONDITION = 119;

export const SeasonStatus = { Ladder: 1, Closed: 2, Finals: 3, Over: 4 } as const;

/** A match of the ladder: 1 or 2 for the result, the change of the score, the opponent, and the server second. */
export interface LadderRecord {
  r: number;
  a: number;
  n: Portrait;
  d: number;
}

/** Somebody in the finals. */
export interface Entrant extends PersonCard {
  /** The draw position. */
  fid: number;
  /** What a support on a victory in the present round pays, in per mille of the stake. */
  o: number;
  /** Set once the entrant is out. */
  s?: 1;
}

/** How a support ended. */
export interface SupportRecord {
  /** 0 for a victory of the entrant, 1 for a defeat, which returns the stake. */
  iw: 0 | 1;
  /** The round, from 1. */
  r: number;
  /** The entrant and the opponent. */
  a: Portrait;
  h: Pick<PersonCard, "name">;
  /** The jade that it has brought. */
  gain: number;
}

export interface CrossArenaInfo {
  /** A `SeasonStatus`. */
  status: number;
  /** The player's score of the season; stage and thresholds follow from it. */
  cro1v1_score: number;
  /** The best stage of the season, up to which promotions have been paid. */
  bestStage: number;
  /** The matches left today, and those bought. */
  count: number;
  bought: number;
  /** The victories of the season, and the boxes claimed for them, as bits. */
  victory: number;
  boxes: number;
  log: LadderRecord[];
  /** The matches of a lifetime. */
  new_all_count: number;
  /** Of the finals: the present round, from 0, and the server second from which it is fought. */
  round: number;
  time: number;
  /** Whether the player's own fight of that round is still to come. */
  toFight: boolean;
  entrants: Entrant[];
  /** The draw positions that have reached each round. */
  rounds: number[][];
  /** The player's stakes in the present round, by entrant. */
  mstand: Record<number, number>;
  supports: SupportRecord[];
}

export const CrossArenaPush = {
  info: push<CrossArenaInfo>(32621),
  /** Somebody to fight has been found; nobody once the match is off. */
  found: push<{ rival?: PersonCard }>(32622),
};

/** The value is a result for a report, an entrant's uid for a support, a box, or a count. */
export const CrossOp = {
  Search: 1,
  Confirm: 2,
  Cancel: 3,
  EnterFinals: 4,
  ReportLadder: 6,
  ReportFinals: 7,
  Support: 8,
  ClaimBox: 9,
  Buy: 10,
} as const;

export const CrossArenaRequest = {
  act: request<[op: number, value: number]>(32621),
};

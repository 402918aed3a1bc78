import { push, request } from "@/core/net/messages";
import type { MapResult } from "@/world/map/protocol";

/** The scene type of the trial's maps, and the camp type of its bosses. */
export const TRIAL_CAMP = 97;
/** What a challenge, a mop-up or a sweep takes. */
export const TRIAL_TICKET = 307_700_001;
export const TRIAL_SECONDS = 45;
/** The go-to link to the page. */
export const TRIAL_JUMP = 31440;

/** How a couple stands with a boss. */
export interface TrialBoss {
  /** The floor that it guards now, from 1. */
  floor: number;
  hp: number;
  mhp: number;
  /** The most damage that the two have done in a fight. */
  dmg: number;
}

export interface TrialInfo {
  score: number;
  /** The stages whose rewards the player has taken, as bits. */
  mcsr: number;
  /** The server second at which the trial begins anew. */
  endtime: number;
  /** By map. */
  bosses: Record<number, TrialBoss>;
}

/** A fight that was settled without one: the boss's life before, in full and after, its power, head and name. */
export interface TrialDuel {
  mh: number;
  h: number;
  nh: number;
  bc: number;
  bh: number | string;
  bn: string;
  result: MapResult;
}

export const TrialPush = {
  info: push<TrialInfo>(1019),
  duel: push<TrialDuel>(1325),
  /** By map, the highest floor that the couple has ever taken. */
  floors: push<Record<number, number>>(1326),
};

/** What `TrialRequest.act` does; its target is a map, or a stage from 1. */
export const TrialOp = { MopUp: 1, Sweep: 2, Claim: 3 } as const;

export const TrialRequest = {
  act: request<[op: number, target: number]>(31440),
};

import { push, request } from "@/core/net/messages";

export const ForgingSwitch = { Strengthen: 30851, Gems: 249, Stones: 30852 } as const;
export const ForgingPage = { Strengthen: 0, Gems: 1, Stones: 2 } as const;
export const ForgingJump = { Strengthen: 851, Gems: 852, Stones: 853 } as const;

/** Master types of the upgrade table. */
export const ForgingRows = { Strengthen: 30851, Master: 32, Stone: 226, StoneMaster: 227 } as const;

export const MasterKind = { Strengthen: 1, Gems: 2 } as const;
export type MasterKind = (typeof MasterKind)[keyof typeof MasterKind];
/** Stone evolution has one track and one master, and its requests name them all the same. */
export const STONE_KIND = 1;

/** Task conditions. The first is counted; the others are read from what the player has. */
export const ForgingTask = { Strengthen: 30851, StrengthTotal: 30852, GemTotal: 30853, StoneTotal: 30854 } as const;

/** Stands for gems of every kind where their sources are shown. */
export const ANY_GEM = 410000001;
export const ALL_GEM_KINDS = 0;

/** The grade that every part has reached in strengthening or in stone evolution. Its subject is the master type. */
export const FORGED_CONDITION = 30855;

/** Lists of grades and levels go by position, from the first part on. */
export interface StrengthRecord {
  cap: number;
  grades: number[];
}

export type MasterRecord = Record<MasterKind, number>;

export interface StoneRecord {
  cap: number;
  levels: number[];
  master: number;
}

export const ForgingPush = {
  strength: push<StrengthRecord>(10),
  masters: push<MasterRecord>(516),
  stones: push<StoneRecord>(992),
};

export const ForgingRequest = {
  strengthen: request<[null, position: number]>(15),
  /** Raises the weakest part over and over; with the flag, each part once at most. */
  strengthenAll: request<[null, null, null, oneRound?: boolean]>(15),
  raiseMaster: request<[null, kind: MasterKind]>(539),
  inlayAll: request<[op: 1]>(11),
  /** Merges loose gems into the inlaid ones, the lowest first; each argument narrows down which. */
  mergeAll: request<[sonType: number, belowGrade: number | undefined, null, position: number | undefined]>(9),
  /** Naming the goods id as well makes a repeated request miss. */
  merge: request<[null, null, tid: number, gemId: number]>(10),
  removeGem: request<[null, gemId: number]>(8),
  evolve: request<[kind: typeof STONE_KIND, position: number]>(938),
  raiseStoneMaster: request<[kind: typeof STONE_KIND, master: number]>(939),
};

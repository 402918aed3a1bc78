import { push, request } from "@/core/net/messages";

export const RUNE_SWITCH = 30940;

export const RuneTab = { Inlay: 0, Refine: 1, Resolve: 2, Compose: 3, Bag: 4 } as const;
export const RuneJump = { Inlay: 940, Refine: 941, Resolve: 942, Compose: 943 } as const;

/** Essence pays for levels, stones for refining, and a seal for each compose. */
export const RuneGoods = { essence: 130940001, stone: 300130940, seal: 394200001 } as const;

export const RefineKind = { Stone: 1, Point: 2 } as const;
export type RefineKind = (typeof RefineKind)[keyof typeof RefineKind];
export const REFINE_BATCH = 10;
/** Every so many refinings of a kind, a fine rune is certain. */
export const REFINE_ROUND = 10;

export const RuneOp = { Resolve: 2, Compose: 3 } as const;
export type RuneOp = (typeof RuneOp)[keyof typeof RuneOp];

/** What a compose does to a random attribute. */
export const AttrOutcome = { Kept: 0, New: 1, Raised: 2 } as const;

export interface ComposedAttr {
  attr: number | string;
  grade: number;
  op: number;
}

export interface RuneEntry {
  id: number;
  tid: number;
}

export interface RuneState {
  rune?: number;
  /** The refinings made in the present round, with stones and with points. */
  r?: number;
  p?: number;
  /** Instance ids by slot number, from 1; 0 for an empty slot. */
  po?: Record<number, number>;
  /** The essence held. */
  ae?: number;
  cap?: number;
}

export const ENGRAVINGS = [1, 2, 3, 4] as const;
/** Grades by engraving. */
export type Engravings = Partial<Record<(typeof ENGRAVINGS)[number], number>>;

/** The outcome of a resolving. */
export interface ResolveInfo {
  runes?: number;
  essence?: number;
}

export const RunePush = {
  state: push<RuneState>(115),
  refined: push<{ runes?: RuneEntry[] }>(128),
  engraved: push<Engravings>(549),
  resolved: push<ResolveInfo>(691),
  composed: push<{ ca: ComposedAttr[]; ii: number }>(901),
};

/** The instance ids to resolve, or those of the first and the second rune to compose. */
export type RuneChoice = number[] | { p1: number; p2: number };

export const RuneRequest = {
  refine: request<[null, kind: RefineKind, times: number]>(111),
  /** An id of 0 empties the slot. */
  inlay: request<[null, null, id: number, slot: number]>(112),
  upgrade: request<[null, id: number]>(114),
  operate: request<[op: RuneOp, a: number, b: number, choice: RuneChoice]>(868),
};

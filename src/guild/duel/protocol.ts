import { push, request } from "@/core/net/messages";
import type { SquadMember } from "../formation/protocol";

export const DuelStep = { SignUp: 1, Pairing: 2, Paired: 3, Fight: 4, Over: 5 } as const;
export const DuelOutcome = { Open: 0, Won: 1, Lost: 2 } as const;

/** A member of the other guild, as far as he has been beaten down. */
export interface DuelFoe extends SquadMember {
  /** What he has left, in per mille. */
  l: number;
  /** His figure. */
  b?: string;
  w?: string;
  wing?: string;
}

export interface DuelRecord {
  /** A `DuelStep`, and the server second at which it ends. */
  step?: number;
  time?: number;
  /** The guild has signed up; the player takes part. */
  join?: boolean;
  myjoin?: number;
  /** A `DuelOutcome`, and 1 once its reward has been claimed. */
  win?: number;
  state?: number;
  /** The foes whom each guild has felled, the player's own first. */
  felled?: [own: number, foe: number];
  other?: { id?: number; n?: string; badge?: number; list?: DuelFoe[] };
}

/** Somebody has challenged somebody. */
export interface DuelNews {
  /** The server second, the names, and the share of the life that it took, in percent. */
  t: number;
  a: string;
  d: string;
  v: number;
  /** He has fallen. */
  f?: boolean;
  /** The attacker is of the player's guild. */
  own?: boolean;
}

export const DuelPush = {
  records: push<DuelNews[]>(1199),
  info: push<DuelRecord>(1200),
  /** Whether the player may enter the map, with the key of the fight. */
  enter: push<{ res?: number; p1?: string }>(1204),
  scene: push<{ etime?: number; uid?: number }>(1297),
  /** The challenges that are left today, and how many were bought. */
  count: push<{ left: number; bought: number }>(32001),
};

/** A purchase names the price that the player has agreed to. */
export const DuelOp = { Info: 1, SignUp: 2, Challenge: 3, DamageRank: 4, Records: 5, Claim: 6, Buy: 7 } as const;

export const DuelRequest = { act: request<[op: number, argument?: number]>(25004) };

import type { GoodsAmount } from "@/core/goods/goodsList";
import { push, request } from "@/core/net/messages";

export const Side = { Own: 1, Other: 2 } as const;
export type Side = (typeof Side)[keyof typeof Side];

export interface MascotRound {
  /** Who takes the hit first. What the first round says holds for all. */
  battle: Side;
  /** The damage that the own mascot and the other one deal. */
  own: number;
  other: number;
}

/** A battle from its beginning to a mascot's fall, told to a member of one of the two guilds. */
export interface MascotBattle {
  battles: MascotRound[];
  /** The own mascot's model, and its life at the beginning. */
  avatar: string;
  hp: number;
  grade: number;
  battleFamilyAvatar: string;
  batterFamilyHp: number;
  battleFamilyName: string;
  battleFamilyGrade: number;
  isWon: boolean;
  awards: GoodsAmount[];
}

export const FamilyMascotPush = {
  battle: push<MascotBattle>(1282),
  /** What the player's food has brought, and by which multiple of the usual. */
  fed: push<{ exp: number; crit: number }>(31951),
};

export const MascotOp = { Feed: 1, StepUp: 2 } as const;
export type MascotOp = (typeof MascotOp)[keyof typeof MascotOp];

export const FamilyMascotRequest = {
  /** Feeds the mascot, or leads it into its next stage. */
  feed: request<[op: MascotOp]>(1128),
  fight: request(31951),
};

import { push, request } from "@/core/net/messages";
import type { DrawSource } from "@/draw/shared/protocol";

export const LUCKY_SWITCH = 33103;

/** What earns a draw: power, or a day's recharge, which the last two ask a privilege card for as well. */
export const LuckyPage = { Power: 1, Recharge: 2, SecondCard: 3, ThirdCard: 4 } as const;
export type LuckyPage = (typeof LuckyPage)[keyof typeof LuckyPage];

export const LuckyOp = { Draw: 1, NextRound: 2, Refresh: 3 } as const;

export interface LuckyPageInfo {
  /** The ring's cells that have been won in this round. */
  won?: number[];
  /** The cell of the last draw. */
  index?: number;
  /** Draws that power has earned and that are left; whether there will be no more. */
  left?: number;
  over?: boolean;
  /** The power that earns the next draw. */
  nextPower?: number;
  /** Today's draw is done; today's recharge in yuan, and what it takes. */
  done?: boolean;
  charged?: number;
  target?: number;
}

export interface LuckyData {
  pages: Partial<Record<LuckyPage, LuckyPageInfo>>;
  /** The page that has just been drawn on, when this answers a draw. */
  drawn?: LuckyPage;
}

/** Results and refusals go by these numbers, above those of the luck table. */
export const luckySource = (page: LuckyPage): DrawSource => 110 + page;

type LuckyArgs = [op: (typeof LuckyOp)[keyof typeof LuckyOp], page: LuckyPage];

export const LuckyPush = { pages: push<LuckyData>(1026), recharge: push<LuckyData>(1132) };
export const LuckyRequest = { pages: request<LuckyArgs>(968), recharge: request<LuckyArgs>(1037) };

import { push, request } from "@/core/net/messages";
import type { DrawSource, PrizeInfo } from "@/draw/shared/protocol";

export const LOTTERY_SWITCH = 33102;
export const LOTTERY_JUMP = 22;
/** Leads to the second of its tabs. */
export const SUIT_LOTTERY_JUMP = 33103;

/** The two lotteries of steps, which are also the tabs of their screen. */
export const LotteryKind = { Universe: 1, GodSuit: 2 } as const;
export type LotteryKind = (typeof LotteryKind)[keyof typeof LotteryKind];

export const LotteryCost = { Item: 1, Currency: 3 } as const;
export type LotteryCost = (typeof LotteryCost)[keyof typeof LotteryCost];

/** Their results and refusals go by these numbers, above those of the luck table. */
export const sourceOf = (kind: LotteryKind): DrawSource => 100 + kind;

export const LotteryPush = { prizes: push<Partial<Record<LotteryKind, PrizeInfo>>>(33104) };
export const LotteryRequest = { draw: request<[count: number, kind: LotteryKind, cost: LotteryCost]>(33102) };

export const LotteryGoods = { universe: 300133102, godSuit: 300133103 } as const;

import { push, request } from "@/core/net/messages";
import type { PersonCard } from "@/social/people/PersonCard";

export interface JBowlLuckyVo extends Pick<PersonCard, "uid" | "name" | "sex" | "hfrm" | "head" | "vip" | "svip"> {
  luckyNum: number;
}

/** The player's bowl. */
export interface JBowlTicketVo {
  /** The bowl is activated. */
  af: number;
  /** What lies in the bank, and since which server second it has earned interest; 0 without a deposit. */
  tcinterest: number;
  gtime: number;
  /** Interest that waits to be taken. */
  interest: number;
  /** How many tickets the player has opened, and today's numbers, the latest last. */
  sc: number;
  numbers: number[];
  /** The boss of the bowl has been beaten today. */
  boss: number;
  /** The winners of the last day: the first prize and the others. */
  ln1?: JBowlLuckyVo;
  ln2?: JBowlLuckyVo[];
}

/** A great prize that somebody has drawn. */
export interface JBowlRecord {
  name: string;
  /** The grade of the prize, from 1. */
  grade: number;
}

/** What the player's tickets have brought: the number and the grade of each. */
export type JBowlAward = { number: number; grade: number }[];

export interface GrowthFundVo {
  /** How many days have been reached, and how many of them are claimed. */
  nfd: number;
  hgd: number;
  /** The fund is bought. */
  ib: number;
}

export interface GrowthFundStepVo {
  /** The stages, in claimed days, whose extra rewards are taken. */
  got: number[];
}

export const JBowlPush = {
  info: push<Partial<JBowlTicketVo>>(1113),
  records: push<JBowlRecord[]>(1114),
  /** The same as `info`, at login. */
  login: push<Partial<JBowlTicketVo>>(1116),
  funds: push<Record<number, GrowthFundVo>>(1267),
  fundSteps: push<Record<number, GrowthFundStepVo>>(1272),
  award: push<JBowlAward>(32851),
  /** Who has beaten the boss of late, the latest last. */
  bossRecords: push<string[]>(32852),
};

export const JBowlOp = { Activate: 1, Open: 2, Enter: 3, Look: 4, Deposit: 5, Withdraw: 6, TakeInterest: 7 } as const;
export const FundOp = { Buy: 1, Claim: 2 } as const;

export const JBowlRequest = {
  /** The value is the number of tickets to open, or the amount to deposit. */
  operate: request<[op: number, value?: number]>(1022),
  fund: request<[op: number, fund: number]>(1125),
  fundStep: request<[op: typeof FundOp.Claim, fund: number, days: number]>(22133),
};

export const JBowlSwitch = { Main: 358, Shop: 361, Boss: 363, Bank: 364, Fund1: 525, Fund2: 526 } as const;

/** The counter that its shop takes, and the tickets. */
export const JBowlGoods = { coin: 119700001, ticket: 310415026 } as const;

/** The mark of the first visit. */
export const JBOWL_SEEN = 32_791;

/** The scene type of its boss. */
export const JBOWL_BOSS = 32850;

/** Those of its tabs to which a way of their own leads. */
export const JBowlTab = { Boss: 5, Shop: 6 } as const;

/** The go-to links to the bowl, and to one of its tabs. */
export const JBOWL_JUMP = 73;
export const jbowlJump = (tab: number): number => 730 + tab;

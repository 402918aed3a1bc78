import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { HOUR_SECONDS } from "@/core/time/units";
import { PER_MILLE } from "@/core/utils/shares";
import type { GrowthFundStepVo, GrowthFundVo, JBowlTicketVo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The hours until a deposit bears interest, that interest per mille, and the amounts that can be deposited. */
    TREASURE_BOWL_REBATE_CONFIG: number[];
    /** For each investment, the least VIP grade that may claim. */
    TREASURE_BANNER_REBATE_CONFIG: number[][];
    TREASURE_NEW_WAR_CONFIG: number[][];
  }
}
ConfigManager.instance.define("TREASURE_BOWL_REBATE_CONFIG", asNumbers);
ConfigManager.instance.define("TREASURE_BANNER_REBATE_CONFIG", asNumberRows);
ConfigManager.instance.define("TREASURE_NEW_WAR_CONFIG", asNumberRows);

const USUAL_HOURS = 4;

export const ACTIVATION_PRICE: GoodsAmount = { tid: Currency.point, count: 288 };

// Tickets

/** The chance of each prize grade, per mille, the greatest first. */
export const PRIZE_CHANCES: readonly number[] = [5, 25, 100, 300, 570];
export const TICKET_COUNTS: readonly number[] = [1, 10];
export const LUCKY_NUMBERS = 1_000_000;

/** The number of a ticket as it is written everywhere, with its leading zeros. */
export const ticketNumber = (number: number): string => String(number).padStart(String(LUCKY_NUMBERS - 1).length, "0");

export const prizeGoods = (grade: number): GoodsAmount[] =>
  parseGoodsList(TemplateManager.getConfigValue(`lottery_ticket_award${grade}`));

// The bank

export interface BankTerms {
  seconds: number;
  rate: number;
  amounts: readonly number[];
}

export function bankTerms(): BankTerms | undefined {
  const terms = ConfigManager.instance.getDataByName("TREASURE_BOWL_REBATE_CONFIG");
  if (!terms) return undefined;
  const [hours, rate = 0, ...amounts] = terms;
  return { seconds: (hours || USUAL_HOURS) * HOUR_SECONDS, rate, amounts };
}

type Deposit = Pick<JBowlTicketVo, "tcinterest" | "gtime" | "interest">;

/** The server second at which the deposit bears interest. */
export const interestSecond = ({ gtime }: Deposit): number => (gtime ? gtime + (bankTerms()?.seconds ?? 0) : 0);

export const interestOf = (deposit: number): number => Math.floor((deposit * (bankTerms()?.rate ?? 0)) / PER_MILLE);

/** What can be taken now. */
export function dueInterest(deposit: Deposit, now: number): number {
  const isDue = deposit.gtime > 0 && now >= interestSecond(deposit);
  return deposit.interest + (isDue ? interestOf(deposit.tcinterest) : 0);
}

// The growth funds

export const FUNDS: readonly number[] = [1, 2];
/** Their price in yuan. */
export const FUND_PRICES: Readonly<Record<number, number>> = { 1: 30, 2: 98 };
/** So many claimed days bring an extra reward. */
export const FUND_STEPS: readonly number[] = [5, 10, 15];
export const FUND_DAYS = 15;

export const fundReward = (fund: number, day: number): GoodsAmount[] => previewGoods(`490_${fund}_${day}`);
export const fundStepReward = (fund: number, days: number): GoodsAmount[] => previewGoods(`491_${fund}_${days}`);

export const canClaimDays = ({ ib, nfd, hgd }: GrowthFundVo): boolean => ib > 0 && nfd > hgd;

export const canClaimStep = ({ hgd }: GrowthFundVo, { got }: GrowthFundStepVo, days: number): boolean =>
  hgd >= days && !got.includes(days);

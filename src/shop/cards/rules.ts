import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { serverClock } from "@/core/time/ServerClock";
import { DAY_SECONDS } from "@/core/time/units";
import type { CardStates } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** In yuan, card by card. */
    PRIVILEGE_CARD_PRICE: number[];
  }
}
ConfigManager.instance.define("PRIVILEGE_CARD_PRICE", asNumbers);

const FREE_DAYS = 7;

export function priceOfCard(type: number): number | undefined {
  return ConfigManager.instance.getDataByName(ConfigConst.PRIVILEGE_CARD_PRICE)?.[type - 1];
}

export const activationReward = (type: number): GoodsAmount[] => previewGoods(`300_${type}_1`);
export const dailyReward = (type: number): GoodsAmount[] => previewGoods(`300_${type}_2`);

/** The server second at which the free days end: a midnight, and the first of them counts in full. */
export const freeDaysEnd = (startedAt: number): number => serverClock.midnightOf(startedAt) + FREE_DAYS * DAY_SECONDS;

/** What a card's button does next. */
export const CardStep = {
  Buy: "buy",
  /** Card 1 is free for now, and can be bought to keep. */
  Keep: "keep",
  Activate: "activate",
  ClaimDaily: "daily",
  ClaimActivation: "activation",
  Done: "done",
} as const;
export type CardStep = (typeof CardStep)[keyof typeof CardStep];

/** @param hasToken Whether the player could start the free days of card 1. */
export function nextCardStep(type: number, states: CardStates, hasToken: boolean): CardStep {
  const isClaimed = Boolean(states[`c${type}`]);
  if (!states[`o${type}`]) return type === 1 && hasToken ? CardStep.Activate : CardStep.Buy;
  if (type === 1 && states.tcs1) return isClaimed ? CardStep.Keep : CardStep.ClaimDaily;
  if (!states[`a${type}`]) return CardStep.ClaimActivation;
  return isClaimed ? CardStep.Done : CardStep.ClaimDaily;
}

/** The steps that cost nothing, and so deserve a red dot. */
export const isFreeStep = (step: CardStep): boolean =>
  step === CardStep.Activate || step === CardStep.ClaimDaily || step === CardStep.ClaimActivation;

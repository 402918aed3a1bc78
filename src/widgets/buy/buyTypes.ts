import { TemplateManager } from "@/core/config/TemplateManager";
import { Registry } from "@/core/features/Registry";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { fillPlaceholders, Language } from "@/core/text/Language";

/** What the buy-count frame can sell. */
export const BuyType = {
  Arena: 1,
  FairyRoad: 2,
  CrossArena: 3,
  ManyBoss: 4,
  PalaceBoss: 5,
  Expedition: 6,
  GuildBid: 7,
  FactoryCatch: 8,
  FactoryRescue: 9,
} as const;
export type BuyType = (typeof BuyType)[keyof typeof BuyType];

/** A feature's share of a buy type. */
export interface Seller {
  send(count: number): void;
  /** The goods that one purchase yields, where it is no attempt. */
  gain?(): GoodsAmount;
}

/** `buyTypes.register(BuyType.Arena, { send: ArenaMsgProxy.arenaBuyCount })` */
export const buyTypes = new Registry<BuyType, Seller>("buy types");
buyTypes.expect(Object.values(BuyType));

/** What the player is about to buy. */
export interface Order {
  count: number;
  total: number;
  currency: string;
  canBuy: number;
  allowed: number;
  maximum: number;
  gain: GoodsAmount | undefined;
}

/** How the frame reads for one type. */
interface BuyForm {
  question?(order: Order): string;
  limit(order: Order): string;
  /** Says how many more purchases the next VIP grade brings. */
  vipLine?: boolean;
  /** Shows the total beside the currency's icon, and a cancel button. */
  priceLine?: boolean;
  /** Starts at one instead of all that can be bought. */
  startsAtOne?: boolean;
}

const goodsName = (tid = 0): string => TemplateManager.getGoodsTempsById(tid)?.name ?? "";

const asking = (key: string) => (order: Order) => Language.getString(key, order.currency, order.total, order.count);
const allowance = ({ allowed, maximum }: Order) => Language.getString("buy02", allowed, maximum);
const attempts: BuyForm = { question: asking("buy01"), limit: allowance, vipLine: true };

/** The sentence is its own key, and stands as it is unless the pack translates it. */
function factoryForm(sentence: string): BuyForm {
  return {
    question: ({ total, count }) => Language.find(sentence, total, count) ?? fillPlaceholders(sentence, [total, count]),
    limit: ({ canBuy, maximum }) => Language.getString("buy02", canBuy, maximum),
    priceLine: true,
    startsAtOne: true,
  };
}

export const BUY_FORMS: Record<BuyType, BuyForm> = {
  [BuyType.Arena]: attempts,
  [BuyType.FairyRoad]: { ...attempts, question: asking("buy08") },
  [BuyType.CrossArena]: attempts,
  [BuyType.ManyBoss]: attempts,
  [BuyType.PalaceBoss]: {
    question: ({ currency, total, count, gain }) =>
      Language.getString("buy_goods", currency, total, count, goodsName(gain?.tid)),
    limit: allowance,
  },
  [BuyType.Expedition]: { limit: allowance, priceLine: true },
  [BuyType.GuildBid]: {
    question: ({ total, currency, count, gain }) =>
      Language.getString("fmbid_4", total + currency, (gain?.count ?? 0) * count + goodsName(gain?.tid)),
    limit: ({ canBuy, maximum }) => Language.getString("fmbid_10", canBuy, maximum),
    priceLine: true,
    startsAtOne: true,
  },
  [BuyType.FactoryCatch]: factoryForm("是否花费<font color='#41ff28'>{}仙玉</font>购买{}次抓捕次数?"),
  [BuyType.FactoryRescue]: factoryForm("是否花费<font color='#41ff28'>{}仙玉</font>购买{}次解救次数?"),
};

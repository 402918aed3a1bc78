import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { PrivilegeTemp } from "@/core/config/rows";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The themes of the first days, in their order. */
    THEME_DAY_OPEN_ORDER: number[];
  }
}
ConfigManager.instance.define("THEME_DAY_OPEN_ORDER", asNumbers);

/** The master types of a day's offers. Their son type is the day, and `p5` what they give. */
export const NsgOffer = { GroupBuy: 40, TeamGift: 41, Gift: 42 } as const;

export const themeDays = (): number => ConfigManager.instance.getDataByName("THEME_DAY_OPEN_ORDER")?.length ?? 0;

export const nsgOffers = (kind: number, day: number): readonly PrivilegeTemp[] =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(kind, day);

/** What has begun can be had until the last day is over. */
export const isThemeDayOpen = (day: number, today: number): boolean => day <= today && today <= themeDays();

export const nsgGoods = ({ p5 }: PrivilegeTemp): GoodsAmount[] => parseGoodsList(p5);

export const giftPrice = ({ p1, p2 }: PrivilegeTemp): GoodsAmount => ({ tid: Number(p1), count: Number(p2) });
export const giftLimit = ({ p3 }: PrivilegeTemp): number => Number(p3);

/** In yuan. */
export const groupBuyPrice = ({ p1 }: PrivilegeTemp): number => Number(p1);

/** How many must have joined for a team gift. */
export const buyersNeeded = ({ condictionValue = 0 }: PrivilegeTemp): number => condictionValue;

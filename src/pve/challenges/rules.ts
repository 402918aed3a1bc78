import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "../campaign/camps";
import { canKnockOut, templatePower } from "../modes/floors/rules";
import type { ChallengeFamily } from "./families";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** A chapter and its last floor that must be fought for; then, as the second number, the least power. */
    GOD_WILL_KO_LIMIT: number[][];
    SUIT_CAMP_KO_LIMIT: number[][];
  }
}
ConfigManager.instance.define("GOD_WILL_KO_LIMIT", asNumberRows);
ConfigManager.instance.define("SUIT_CAMP_KO_LIMIT", asNumberRows);

export const topOf = ({ sp2 }: CampTemp): number => Number(sp2 ?? 0);

/** What a player brings: the total power, and the share of it that counts for a knock-out, in per mille. */
export interface Strength {
  power: number;
  rate: number;
}

/** Whether the next floor of a camp can be cleared without a fight. */
export function canRoll(family: ChallengeFamily, camp: CampTemp, cleared: number, { power, rate }: Strength): boolean {
  const [fought, least] = ConfigManager.instance.getDataByName(family.limits) ?? [];
  const needed = templatePower(camp, cleared + 1);
  if (!fought || !needed || cleared >= topOf(camp)) return false;
  const [chapter, lastFloor = 0] = fought;
  if (camp.chapter === chapter && cleared <= lastFloor) return false;
  return canKnockOut(power, rate, needed, least?.[1]);
}

export interface WipePrice {
  cost: readonly GoodsAmount[];
  /** The day's count stays as it is. */
  byTicket?: boolean;
}

/**
 * What the next sweep costs; nothing when there is none left today. A ticket is spent only once no free one is left, and
 * is asked for once none is for sale.
 */
export function wipePrice(
  { ticket }: ChallengeFamily,
  used: number,
  tickets: number,
  prices: readonly (readonly number[])[],
): WipePrice | undefined {
  const [, tid = 0, count = 0] = prices[used] ?? [];
  if (prices[used] && count === 0) return { cost: [] };
  if (ticket && (tickets > 0 || !prices[used])) return { cost: [{ tid: ticket, count: 1 }], byTicket: true };
  return prices[used] && { cost: [{ tid, count }] };
}

export const jadeOf = ({ cost }: WipePrice): number => cost.find(({ tid }) => tid === Currency.point)?.count ?? 0;

/** What a sweep of these chapters gives. */
export function wipeRewards({ wipeKey }: ChallengeFamily, camps: readonly CampTemp[]): GoodsAmount[] {
  return camps.flatMap(({ chapter = 1 }) => previewGoods(wipeKey(chapter)));
}

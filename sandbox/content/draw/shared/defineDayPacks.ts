import { dayPackBanner } from "@/draw/dayPacks/dayPackBanner";
import type { DayPacks } from "@/draw/dayPacks/protocol";
import { FOR_MONEY } from "@/shop/packs/rules";
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import { banner } from "../../art/recipes/banner";
import { definePacks } from "../../shop/definePacks";

interface Pack {
  /** In yuan. */
  price: number;
  /** A goods text. */
  goods: string;
}

interface Series {
  name: string;
  art: [subject: Subject, tone: Tone];
  /** Who buys it gets the others for nothing. */
  big: Pack;
  days: readonly Pack[];
}

const PACKS_PER_SERIES = 1000;

/** The packs of a series, and the banner over them. */
export function defineDayPacks(series: DayPacks, { name, art: [subject, tone], big, days }: Series) {
  const packs = [big, ...days].map(({ price, goods }, index) => ({
    tid: series * PACKS_PER_SERIES + index,
    mastype: series,
    sontype: 1,
    buytype: FOR_MONEY,
    price,
    name: index === 0 ? `${name}·全享` : `${name}·第${index}份`,
    goods,
  }));
  const subtitle = "购得全享，其余皆可免费领取";
  return { ...definePacks(packs), files: { [dayPackBanner(series)]: banner(name, subject, tone, { subtitle }) } };
}

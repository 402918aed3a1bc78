import { LEGEND_MARK, SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { totalCount } from "@/core/goods/goodsList";
import { upStarNeed } from "./curves";
import { costOf, numberGroupsOf, rowsOf } from "./upgradeRows";
import { AT_THE_TOP, allowed, type CountOf, lacking, refused, type Verdict } from "./Verdict";

/** What the next star takes, against what is held: the card's own item, and the one that may stand in for it. */
export interface StarStock {
  need: number;
  own: GoodsAmount;
  substitute: GoodsAmount;
}

/** Each star of a legendary companion takes as many cards as the first. */
const hasFixedNeed = ({ p4 }: UpgradeTemp, cardType: number): boolean =>
  cardType === SHIKIGAMI_CARDS && Number(p4) === LEGEND_MARK;

export function starStock(card: UpgradeTemp, star: number, countOf: CountOf, cardType = card.masType): StarStock {
  const { tid, count } = costOf(card);
  const substitute = Number(card.cost2 ?? 0);
  return {
    need: hasFixedNeed(card, cardType) ? count : upStarNeed(cardType, star, count, card.qua),
    own: { tid, count: countOf(tid) },
    substitute: { tid: substitute, count: substitute && star > 0 ? countOf(substitute) : 0 },
  };
}

export function starVerdict(card: UpgradeTemp, star: number, countOf: CountOf, cardType?: number): Verdict {
  if (star >= card.maxgrade) return refused("public223");
  const { need, own, substitute } = starStock(card, star, countOf, cardType);
  const short = need - own.count - substitute.count;
  if (!card.cost || short > 0) return lacking({ tid: own.tid, count: short });
  return allowed(...takeInOrder([own, substitute], need));
}

/** What the rare qualities say at their top star, for the systems that tell them apart. */
export function topStarTipByQuality(quality: number): string {
  const tips: Partial<Record<number, string>> = { 4: "treasure_2_6", 5: "treasure_2_6", 6: "public262" };
  return tips[quality] ?? "public223";
}

/** The items left over of the cards that have all their stars. */
export function spareCards(
  cardType: number,
  quality: number,
  starOf: (sonType: number) => number,
  countOf: CountOf,
): GoodsAmount[] {
  return rowsOf(cardType)
    .filter((card) => card.qua === quality && starOf(card.sonType) >= card.maxgrade)
    .map((card) => ({ tid: costOf(card).tid, count: countOf(costOf(card).tid) }))
    .filter(({ count }) => count > 0);
}

/** One part of the price of an awakening: so many spare cards of a quality, or of the item that stands in for them. */
export interface AwakeNeed {
  quality: number;
  need: number;
  substitute: number;
  stock: GoodsAmount[];
  held: number;
}

/** An awake row's `cost` is "quality,need at 0 stars,need at 1…|…", and its `cost2` "quality,substitute|…". */
export function awakeNeeds(
  awake: UpgradeTemp,
  awakeStar: number,
  sparesOf: (quality: number) => GoodsAmount[],
  countOf: CountOf,
): AwakeNeed[] {
  const substitutes = numberGroupsOf(awake.cost2);
  return numberGroupsOf(awake.cost).flatMap(([quality = 0, ...needs], index) => {
    const need = needs[awakeStar] ?? 0;
    if (quality === 0 || need === 0) return [];
    const substitute = substitutes[index]?.[1] ?? 0;
    const stock = [...sparesOf(quality), { tid: substitute, count: substitute && countOf(substitute) }];
    const held = totalCount(stock);
    return { quality, need, substitute, stock, held };
  });
}

export function awakeVerdict(awake: UpgradeTemp, awakeStar: number, needs: readonly AwakeNeed[]): Verdict {
  if (awakeStar >= awake.maxgrade) return AT_THE_TOP;
  const short = needs.find(({ need, held }) => held < need);
  if (short) return lacking(short.substitute ? { tid: short.substitute, count: short.need - short.held } : undefined);
  return allowed(...needs.flatMap(({ stock, need }) => takeInOrder(stock, need)));
}

function takeInOrder(stock: readonly GoodsAmount[], need: number): GoodsAmount[] {
  let left = need;
  return stock.map(({ tid, count }) => {
    const taken = Math.min(left, count);
    left -= taken;
    return { tid, count: taken };
  });
}

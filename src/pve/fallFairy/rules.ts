import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { sequence } from "@/core/utils/lists";
import type { CampTemp } from "../campaign/camps";
import type { CardGoods, ChallengeCounts } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The challenges of a day, how many more can be bought, the currency and the price of one. */
    FALLEN_PAGODA_COUNT: number[];
  }
}
ConfigManager.instance.define("FALLEN_PAGODA_COUNT", asNumbers, "0,0,0,0");

export const TOP_LAYER = 12;
/** The seconds of a run. */
export const RUN_SECONDS = 300;

/** What the card of each layer is worth. */
export const CARD_QUALITIES = [3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 7] as const;

export interface ChallengePrice {
  free: number;
  purchases: number;
  /** The currency and the price. */
  tid: number;
  count: number;
}

export function challengePrice(config: readonly number[] | undefined): ChallengePrice {
  const [free = 0, purchases = 0, tid = 0, count = 0] = config ?? [];
  return { free, purchases, tid, count };
}

export const dungeonPrice = (): ChallengePrice =>
  challengePrice(ConfigManager.instance.getDataByName(ConfigConst.FALLEN_PAGODA_COUNT));

export const challengesLeft = ({ ic = 0, bc = 0, uc = 0 }: ChallengeCounts): number => ic + bc - uc;

export const difficultyOf = ({ sp1 }: Pick<CampTemp, "sp1">): number => Number(sp1 ?? 1);

/** A skill that can be bought on the map, and its price. */
export type SkillOffer = readonly [skillId: number, tid: number, count: number];

const offerOf = (text: string): SkillOffer => {
  const [skillId = 0, tid = 0, count = 0] = text.split(ComConst.SPL1).map(Number);
  return [skillId, tid, count];
};

export const skillOffers = ({ sp4 }: Pick<CampTemp, "sp4">): SkillOffer[] =>
  sp4 ? String(sp4).split(ComConst.SPL2).map(offerOf) : [];

/** What brings the fallen back to their feet. */
export const reviveOffer = ({ sp6 }: Pick<CampTemp, "sp6">): SkillOffer | undefined =>
  sp6 ? offerOf(String(sp6)) : undefined;

const POINTS_PER_LAYER = 7;
const POINTS_FOR_HASTE = 16;

/** From 0 to 100: how high, and at the top also how fast. */
export function evaluationOf(level: number, seconds: number): number {
  const haste = level >= TOP_LAYER ? Math.max(0, 1 - seconds / RUN_SECONDS) : 0;
  return POINTS_PER_LAYER * level + Math.round(POINTS_FOR_HASTE * haste);
}

export const scoreOf = (level: number, seconds: number): number =>
  100 * level + (level >= TOP_LAYER ? 2 * Math.max(0, RUN_SECONDS - seconds) : 0);

/** The least evaluation of each grade; the last asks for haste as well. */
const GRADES = [0, 21, 42, 63, 84, 94];

/** From 1, the lowest. */
export const getScoreByEva = (evaluation = 1): number => GRADES.filter((least) => least <= evaluation).length || 1;

/** How many layers are missing to the next grade, and which it is. */
export function getNextArr(level: number): [layers: number, grade: number] {
  const grade = getScoreByEva(POINTS_PER_LAYER * level);
  const least = GRADES[grade] ?? 0;
  return [Math.min(TOP_LAYER, Math.ceil(least / POINTS_PER_LAYER)) - level, grade + 1];
}

/** Who guards a layer, as the bosses of the road count. */
export const layerLook = (camp: Pick<CampTemp, "sp1">, layer: number): number => 3 * difficultyOf(camp) + layer;

/** What a layer gives. */
export const layerPrize = ({ pre }: Pick<CampTemp, "pre">, layer: number): GoodsAmount[] =>
  previewGoods(`${pre}_${layer}`).slice(0, 1);

export const layerPrizes = (camp: Pick<CampTemp, "pre">, layers: number = TOP_LAYER): GoodsAmount[] =>
  sequence(layers, 1).flatMap((layer) => layerPrize(camp, layer));

/** One card for each layer that was cleared. */
export function cardGoods(camp: Pick<CampTemp, "pre">, level: number): CardGoods {
  const cards: CardGoods = {};
  for (const [index, quality] of CARD_QUALITIES.slice(0, level).entries()) {
    cards[quality] = [...(cards[quality] ?? []), ...layerPrize(camp, index + 1)];
  }
  return cards;
}

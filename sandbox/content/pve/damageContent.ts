import { formatGoodsList } from "@/core/goods/goodsList";
import { bossLife } from "../battle/foes";
import { SampleGoods } from "../core/goods/sampleGoods";
import { points } from "../guide/daily/prizes";
import { bossPrize } from "./bossCamps";

/** What one player does to a boss in a day, as shares of the life of the chapter's own boss. */
const STEPS = [0.3, 1, 2.5, 5, 10];
const PLACES = [5, 3, 2, 1, 0.5];
const chests = (count: number) => ({ tid: SampleGoods.treasureChest, count });

/** A round number near a share of the life of the chapter's own boss. */
export const damageShare = (chapter: number, share: number): number =>
  Number((bossLife(chapter) * share).toPrecision(2));

/** The targets of the damage rewards against bosses of a chapter, as their configuration value has them. */
export const damageTargets = (chapter: number): string => STEPS.map((share) => damageShare(chapter, share)).join(",");

/** What each damage step gives: the keys are `prefix`, "_" and the step from 1. */
export const damagePrizes = (prefix: string, chapter: number): Record<string, string> =>
  Object.fromEntries(
    STEPS.map((_, step) => [
      `${prefix}_${step + 1}`,
      formatGoodsList(bossPrize(chapter, 0.3 * (step + 1), points(10 * (step + 1)))),
    ]),
  );

/** What each step of a day's ranking gives. */
export const placePrizes = (prefix: string, chapter: number): Record<string, string> =>
  Object.fromEntries(
    PLACES.map((factor, step) => [
      `${prefix}_${step + 1}`,
      formatGoodsList(bossPrize(chapter, factor, ...(factor >= 1 ? [chests(Math.ceil(factor))] : []))),
    ]),
  );

/** What a lucky roll is for. */
export const rollPrize = (count: number): string => formatGoodsList([chests(count), points(50 * count)]);

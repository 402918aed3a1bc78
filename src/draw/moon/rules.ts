import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap, asNumberRows, asNumbers } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { DAY_SECONDS } from "@/core/time/units";
import { sumOf } from "@/core/utils/lists";
import { type DrawPool, parsePools } from "@/draw/shared/prizes";
import { MoonPack } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The chance of the grand prize in per cent, one value for every ten draws without it. */
    MOONLIGHT_LUCK_UP: number[];
    /** By suit: the chapter that unlocks it. */
    MOONLIGHT_LUCK_ORDER: Record<number, number>;
    /** Each stage of a schedule of packs, and its length in days. */
    INDUL_GIFT_CONTINUED_CYCLE_68: number[][];
    INDUL_GIFT_CONTINUED_CYCLE_69: number[][];
  }
}
ConfigManager.instance.define("MOONLIGHT_LUCK_UP", asNumbers);
ConfigManager.instance.define("MOONLIGHT_LUCK_ORDER", asNumberMap);
ConfigManager.instance.define("INDUL_GIFT_CONTINUED_CYCLE_68", asNumberRows);
ConfigManager.instance.define("INDUL_GIFT_CONTINUED_CYCLE_69", asNumberRows);

export const SUITS: readonly number[] = [1, 2, 3];
export const WHEEL_PRIZES = 6;
const DRAWS_PER_LUCK = 10;
const CERTAIN = 100;

const config = ConfigManager.instance;

/** One of the goods among which the player chooses the grand prize of a suit. */
export interface GrandPrize extends GoodsAmount {
  index: number;
}

export function grandPrizes(suit: number): GrandPrize[] {
  const text = TemplateManager.getPreviewByTypeId(363, `${suit}_2`);
  return text ? asNumberRows(text).map(([tid = 0, count = 0, index = 0]) => ({ tid, count, index })) : [];
}

/** What a suit brings besides. */
export const suitRewards = (suit: number): GoodsAmount[] => previewGoods(`363_${suit}_1`);

export const wheelPrizes = (suit: number): GoodsAmount[] => previewGoods(`414_${suit}`).slice(0, WHEEL_PRIZES);

export const suitChapter = (suit: number): number => config.getDataByName("MOONLIGHT_LUCK_ORDER")?.[suit] ?? 0;

/** The chance of the grand prize after so many draws without one, in per cent. */
export function luckAfter(draws: number): number {
  const steps = config.getDataByName("MOONLIGHT_LUCK_UP") ?? [];
  return steps[Math.min(Math.floor(draws / DRAWS_PER_LUCK), steps.length - 1)] ?? 0;
}

/** The odds of a suit, the grand prize in front: it comes as luck has it, and the others share the rest. */
export function oddsOf(suit: number, luck: number): DrawPool[] {
  const [grand, ...others] = parsePools(TemplateManager.getConfigText(`moonlight_luck_preview${suit}`));
  if (!grand) return [];
  const share = (CERTAIN - luck) / sumOf(others, ({ prob }) => prob);
  return [{ ...grand, prob: luck }, ...others.map((pool) => ({ ...pool, prob: pool.prob * share }))];
}

/** Where a schedule of packs stands. */
export interface PackStage {
  /** From 1; 0 without a schedule. */
  c: number;
  /** The seconds left of the stage; 0 once all are over. */
  time: number;
  /** The day of the schedule on which it ends. */
  curDay: number;
}

function stageOf(days: readonly number[], start: number, now: number): PackStage {
  let end = 0;
  for (const [index, length] of days.entries()) {
    end += length * DAY_SECONDS;
    if (now - start < end) return { c: index + 1, time: start + end - now, curDay: Math.ceil(end / DAY_SECONDS) };
  }
  return { c: days.length && days.length + 1, time: 0, curDay: 0 };
}

const lengthsOf = (rows: readonly number[][] = []) => rows.map(([, days = 0]) => days);

export const upgradeStage = (start: number, now: number): PackStage =>
  stageOf(lengthsOf(config.getDataByName("INDUL_GIFT_CONTINUED_CYCLE_69")), start, now);

/** After its stages the time treasure goes on in periods as long as the last of them. */
export function timeTreasureStage(start: number, now: number): PackStage {
  const stages = lengthsOf(config.getDataByName("INDUL_GIFT_CONTINUED_CYCLE_68")).slice(0, -1);
  const stage = stageOf(stages, start, now);
  const period = stages.at(-1);
  if (stage.time > 0 || !period) return stage;
  const before = sumOf(stages, (days) => days);
  const periods = Math.floor((now - start - before * DAY_SECONDS) / (period * DAY_SECONDS)) + 1;
  const curDay = before + periods * period;
  return { ...stage, time: start + curDay * DAY_SECONDS - now, curDay };
}

const packs = IndulgenceGiftCate.instance;

export const trackGoals = (type: number): GiftPackTemp[] => packs.getTempByMasAndsontype(MoonPack.Track, type);

/** The pack that opens the better rewards of the track. */
export const vipPack = (): GiftPackTemp | undefined => packs.getTempByMasAndsontype(MoonPack.Vip, 1)[0];

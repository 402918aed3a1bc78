import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { StringUtil } from "@/core/utils/StringUtil";
import { type DrawPool, luckOf, parsePools } from "@/draw/shared/prizes";

export const ALTAR_SLOTS = 8;
export const DAILY_DRAWS = 20;
export const MOST_DRAWS = 10;
/** The guild's level from which each step is open. */
export const STEP_LEVELS = [1, 4, 8];

const ONE_DRAW = 0;
const TEN_DRAWS = 1;
const PRICE_FIELD = 2;

/** Names a slot in the results of draws. */
export interface AltarSlot extends GoodsAmount {
  index: number;
}

export const oddsName = (step: number): string => `SECT_ALTAR_ODDS_${step}`;
export const altarPools = (step: number): DrawPool[] => parsePools(TemplateManager.getConfigText(oddsName(step)));

export const openSteps = (guildLevel: number): number => STEP_LEVELS.filter((level) => level <= guildLevel).length;

export function altarSlots(step: number): AltarSlot[] {
  return altarPools(step).flatMap(({ preId }, index) => previewGoods(preId).map((goods) => ({ ...goods, index })));
}

export const isBigAward = ({ index }: AltarSlot, step: number): boolean => {
  const pool = altarPools(step)[index];
  return pool !== undefined && luckOf(pool) > 0;
};

/** What so many draws cost in guild coins; ten at once are cheaper. Nothing for a step that is not configured. */
export function altarPrice(step: number, draws: number): number | undefined {
  const prices = TemplateManager.getConfigText(`SECT_ALTAR_AWARD${step}`);
  if (!prices) return undefined;
  const groups = StringUtil.getDoubleNumArrBySplit(prices);
  const [price = 0, times] =
    draws === MOST_DRAWS ? [groups[TEN_DRAWS]?.[PRICE_FIELD], 1] : [groups[ONE_DRAW]?.[PRICE_FIELD], draws];
  return price * times;
}

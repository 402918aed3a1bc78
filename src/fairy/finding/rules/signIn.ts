/*
 * Serves a sign-in track whose rewards lie in preview rows, one key per day for the common reward
 * and another for the nobles' one. The two configuration values are registered as the module
 * loads, and their getters fall back to an empty list and 0.
 */
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { FindFairyRecord } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The days whose rewards are for nobles, and the noble rank that these ask for. */
    FAIRY_VIP_OPEN_DAY: number[];
    FAIRY_PROCESS_BOX: number;
  }
}
ConfigManager.instance.define("FAIRY_VIP_OPEN_DAY", asNumbers);
ConfigManager.instance.define("FAIRY_PROCESS_BOX", asNumber);

const dayKey = (day: number) => `451_${day}`;

export const dayReward = (day: number): GoodsAmount[] => previewGoods(dayKey(day));
export const vipReward = (day: number): GoodsAmount[] => previewGoods(`452_${day}`);
export const vipDays = (): readonly number[] => ConfigManager.instance.getDataByName("FAIRY_VIP_OPEN_DAY") ?? [];
export const vipRankNeeded = (): number => ConfigManager.instance.getDataByName("FAIRY_PROCESS_BOX") ?? 0;

/** The days of the track. After the last it begins anew. */
export function trackLength(): number {
  let days = 0;
  // Counts up from day 1 until a row is absent, so the days must be numbered without a gap: rows
  // for 1, 2 and 4 give 2.
  while (TemplateManager.getPreviewByKey(dayKey(days + 1))) days++;
  return days;
}

/**
 * A record without these fields counts as day 0 with nothing taken.
 */
export const isVipRewardReady = ({ days = 0, vip = [] }: FindFairyRecord, day: number, svip: number): boolean =>
  days >= day && svip >= vipRankNeeded() && !vip.includes(day);

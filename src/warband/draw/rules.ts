import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { BAND_LUCK } from "./protocol";

/** A great prize is certain after so many draws without one. */
export const CERTAIN_AFTER = 40;

/** The configuration value with the odds while a set is on show. */
export const setOdds = (index: number): string => `battle_team_lottery_preview_${index}`;

const setKeys = (): string[] => (TemplateManager.getLuckTemplete(BAND_LUCK)?.preview ?? "").split(",");

export const setCount = (): number => setKeys().length;

/** The great prizes of a set, from 1. Each is won once. */
export function prizesOfSet(index: number): GoodsAmount[] {
  const keys = setKeys();
  return previewGoods(keys[index - 1] ?? keys[0]);
}

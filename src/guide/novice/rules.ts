/*
 * Defines how the novice award's goods are parsed from the configuration and reads them back.
 */
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    NOVICE_AWARD_ITEMS: GoodsAmount[];
  }
}
ConfigManager.instance.define("NOVICE_AWARD_ITEMS", parseGoodsList);

/**
 * A missing entry gives an empty list, so callers needn't test for undefined.
 */
export const noviceAward = (): GoodsAmount[] =>
  ConfigManager.instance.getDataByName(ConfigConst.NOVICE_AWARD_ITEMS) ?? [];

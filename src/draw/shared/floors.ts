import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";

/** What a floor of a draw holds: grand prizes, each won once, and ordinary ones. */
export interface DrawFloor {
  grand: GoodsAmount[];
  ordinary: GoodsAmount[];
}

/** The floors of a draw whose row lists two preview keys for each: "grand,ordinary|…". */
export function floorsOf(type: number): DrawFloor[] {
  const { preview } = TemplateManager.getLuckTemplete(type) ?? {};
  return (preview ? preview.split("|") : []).map((entry) => {
    const [grand, ordinary] = entry.split(",");
    return { grand: previewGoods(grand), ordinary: previewGoods(ordinary) };
  });
}

/** The chance of a grand prize in per mille, and after how many draws without one it is certain. */
export function floorOdds(type: number): { chance: number; guarantee: number } {
  const [chance = 0, guarantee = 0] = asNumbers(TemplateManager.getConfigText(floorOddsKey(type)));
  return { chance, guarantee };
}

/** The configuration value that holds them: "chance,draws". */
export const floorOddsKey = (type: number): string => `FLOOR_DRAW_ODDS_${type}`;

import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, multiplyGoods, previewGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import type { RankRewards } from "@/social/ranks/rankSteps";
import type { ExpeditionRecord } from "../model/protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The most challenges that are held and that are bought a day, the price, those of a day, and the least score. */
    FIGHT_TEAM_EXPED_CONFIGS: number[];
  }
}
ConfigManager.instance.define("FIGHT_TEAM_EXPED_CONFIGS", asNumbers);

const LAYERS_ON_PAGE = 5;
/** Each layer's boss is as strong as one of so many chapters later. */
const STRENGTH_STEP = 0.5;
/** How long a fight can last. */
export const FIGHT_SECONDS = 60;
/** Whoever could do so many per cent of a boss's life in a fight need not fight it. */
export const SWEEPS_FROM = 200;

export const EXPEDITION_REWARDS: RankRewards = { ends: [1, 2, 3, 5, 10, 20], preview: 492 };

export function expeditionTerms() {
  const terms = ConfigManager.instance.getDataByName(ConfigConst.FIGHT_TEAM_EXPED_CONFIGS) ?? [];
  const [mostHeld = 0, mostBought = 0, price = 0, daily = 0, leastScore = 0] = terms;
  return { mostHeld, mostBought, price, daily, leastScore };
}

export const layersOf = ({ sp1 = 0, sp2 = 0 }: CampTemp): number => Number(sp1) * Number(sp2);

/**
 * The layers of the page that a member is on. It stays until its rewards are drawn. Whoever has drawn more than his new
 * band has passed sees where that is.
 */
export function pageOf(record: ExpeditionRecord, layers: number): { page: number; first: number; last: number } {
  const { ep = 0, el = 0 } = record;
  const page = Math.ceil(Math.min(ep + 1, el + 1, layers) / LAYERS_ON_PAGE);
  return { page, first: (page - 1) * LAYERS_ON_PAGE + 1, last: Math.min(page * LAYERS_ON_PAGE, layers) };
}

/** How many layers a member can draw the rewards of: none before the band has passed the whole page. */
export function drawableLayers(record: ExpeditionRecord, layers: number): number {
  const { ep = 0, el = 0 } = record;
  const { last } = pageOf(record, layers);
  return ep >= last ? last - el : 0;
}

export const layerRewards = ({ sp3 }: CampTemp, layers = 1): GoodsAmount[] => multiplyGoods(previewGoods(sp3), layers);

/** The bosses of a chapter take turns. */
export const guisesOf = ({ mapid }: CampTemp): BossTemp[] =>
  TemplateManager.getRows("bosstemp").filter(({ id }) => id % NEXT_BOSS === mapid);

export function bossOfLayer(camp: CampTemp, layer: number): BossTemp | undefined {
  const guises = guisesOf(camp);
  const boss = guises[(layer - 1) % guises.length];
  return boss && { ...boss, id: camp.mapid, place: undefined, chapter: boss.chapter + STRENGTH_STEP * (layer - 1) };
}

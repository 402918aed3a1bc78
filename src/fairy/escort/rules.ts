import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumberRows, asNumbers } from "@/core/config/configParsers";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { MINUTE_SECONDS } from "@/core/time/units";
import type { EscortBox } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** How many boxes may be robbed in a day, and how many sent. */
    JADE_POOL_DAY_COUNT: number[];
    /** By star: the seconds of the way, and the tokens that choose the star anew. */
    JADE_POOL_TIME_BY_QUALITY: number[][];
    /** The jade that calls another convoy. */
    JADE_POOL_REFRESH: number;
    /** The prices of the day's changes of other people's boxes, in jade. */
    JADE_POOL_LOOK: number[];
    /** How many escorts can be bought in a day, the jade for one, and for each minute of the way that is cut short. */
    JADE_POOL_PRICES: number[];
    /** The scores of a day that earn a reward. */
    JADE_POOL_STAGES: number[];
  }
}
const config = ConfigManager.instance;
config.define("JADE_POOL_DAY_COUNT", asNumbers);
config.define("JADE_POOL_TIME_BY_QUALITY", asNumberRows);
config.define("JADE_POOL_REFRESH", asNumber);
config.define("JADE_POOL_LOOK", asNumbers);
config.define("JADE_POOL_PRICES", asNumbers);
config.define("JADE_POOL_STAGES", asNumbers);

/** The master and son type of the privilege by which each token raises the star. */
export const STAR_PRIVILEGE = [32480, 1] as const;

export const MOST_ROBBERIES = 2;
const LOOT_SHARE = 0.1;
export const MOST_CONVOYS = 2;

export const starGoods = (star: number): string => `378_${star}`;
export const CONVOY_GOODS = "378_convoy";
/** The preview type of what a revenge earns. */
export const ESCORT_BOUNTIES = "escort_revenge";
export const stageGoods = (stage: number): string => `escort_stage_${stage}`;

export const mostStars = (): number => config.getDataByName("JADE_POOL_TIME_BY_QUALITY")?.length ?? 0;

export function starTerms(star: number): { seconds: number; tokens: number } {
  const [seconds = 0, tokens = 0] = config.getDataByName("JADE_POOL_TIME_BY_QUALITY")?.[star - 1] ?? [];
  return { seconds, tokens };
}

export function dailyLimits(): { robberies: number; escorts: number } {
  const [robberies = 0, escorts = 0] = config.getDataByName("JADE_POOL_DAY_COUNT") ?? [];
  return { robberies, escorts };
}

/** What a robber takes. */
export const lootOf = (goods: readonly GoodsAmount[]): GoodsAmount[] =>
  goods.flatMap(({ tid, count }) => {
    const share = Math.floor(count * LOOT_SHARE);
    return share > 0 ? [{ tid, count: share }] : [];
  });

/** What is left to the owner: with the robbers' loot, it makes up the whole box. */
export const leftAfter = (goods: readonly GoodsAmount[], robberies: number): GoodsAmount[] =>
  goods.map(({ tid, count }) => ({ tid, count: count - robberies * Math.floor(count * LOOT_SHARE) }));

export const hasArrived = ({ et, bq }: Pick<EscortBox, "et" | "bq">, second: number): boolean =>
  Boolean(bq) || (et > 0 && et <= second);

/** The price of the next change of other people's boxes; nothing when none is left today. */
export const lookPrice = ({ looked }: { looked: number }): number | undefined =>
  (config.getDataByName("JADE_POOL_LOOK") ?? [])[looked];

export function escortOffer({ bought }: { bought: number }) {
  const [most = 0, price = 0] = config.getDataByName("JADE_POOL_PRICES") ?? [];
  return bought < most ? { bought, most, price } : undefined;
}

export const hurryPrice = (seconds: number): number =>
  Math.ceil(Math.max(0, seconds) / MINUTE_SECONDS) * (config.getDataByName("JADE_POOL_PRICES")?.[2] ?? 0);

export const stageScores = (): readonly number[] => config.getDataByName("JADE_POOL_STAGES") ?? [];
export const isStageClaimed = (stages: number, index: number): boolean => (stages & (1 << index)) !== 0;
export const claimableStages = ({ score, stages }: { score: number; stages: number }): number[] =>
  stageScores().flatMap((need, index) => (score >= need && !isStageClaimed(stages, index) ? [index + 1] : []));

import { ActivityType } from "@/activity/model/ActivityType";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap, asNumberRows, asNumbers, asText } from "@/core/config/configParsers";
import { type GoodsAmount, mergeGoods, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { PER_MILLE } from "@/core/utils/shares";
import { RelicGoods, type SouthRelicInfo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The highest grade of boss that has rewards of its own. */
    SOUTH_RELIC_COMMON_NUM: number[];
    /** The first and the last place of each reward for damage. */
    SOUTH_RELIC_AWARD_RANK: number[][];
    /** The most challenges held, the seconds for one to return, those of a day, its purchases and their price. */
    SOUTH_RELIC_COUNTS: number[];
    /** What calling a boss takes, as a goods text. */
    SOUTH_RELIC_SUMMON: string;
    /** By theme, the buff that its fighters get. */
    SOUTH_RELIC_BUFFS: Record<number, number>;
  }
}
ConfigManager.instance.define("SOUTH_RELIC_COMMON_NUM", asNumbers);
ConfigManager.instance.define("SOUTH_RELIC_AWARD_RANK", asNumberRows);
ConfigManager.instance.define("SOUTH_RELIC_COUNTS", asNumbers);
ConfigManager.instance.define("SOUTH_RELIC_SUMMON", asText);
ConfigManager.instance.define("SOUTH_RELIC_BUFFS", asNumberMap);

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The seconds between two calls for help. */
    SOUTH_RELIC_CD: number;
  }
}

/** The longest fight, and how shortly before a boss leaves the player is warned. */
export const FIGHT_SECONDS = 60;
export const NEAR_END_SECONDS = 30;

const OWNER_REWARD = 1;

export interface RelicLimits {
  most: number;
  returnSeconds: number;
  challenges: number;
  purchases: number;
  price: number;
}

/** Those that are left, and those of today that were made and bought. */
type Challenges = Pick<SouthRelicInfo, "count" | "made" | "bought">;

export function relicLimits(): RelicLimits {
  const [most = 0, returnSeconds = 1, challenges = 0, purchases = 0, price = 0] =
    ConfigManager.instance.getDataByName("SOUTH_RELIC_COUNTS") ?? [];
  return { most, returnSeconds, challenges, purchases, price };
}

/**
 * The text key of why no further challenge is for sale, if so. By tomorrow they return by themselves, so none is sold that
 * could not be used today.
 */
export function whyNotForSale({ count, made, bought }: Challenges): string | undefined {
  const { most, challenges, purchases } = relicLimits();
  if (made >= challenges) return "southrelic15";
  if (count >= most) return "southrelic_full";
  if (made + count >= challenges) return "southrelic_enough";
  return bought >= purchases ? "304" : undefined;
}

export const summonCost = (): GoodsAmount[] =>
  parseGoodsList(ConfigManager.instance.getDataByName("SOUTH_RELIC_SUMMON"));

export const rewardRanks = (): readonly number[][] =>
  ConfigManager.instance.getDataByName("SOUTH_RELIC_AWARD_RANK") ?? [];

// The rewards of a boss: the first preview of a grade is for its owner, the others for places by damage.

/** The event's two editions have rewards of their own. */
const prefixOf = (event: number): number => (event === ActivityType.SouthRelic ? 344 : 406);

export function rewardKey(event: number, grade: number, index: number): string {
  const [highest = grade] = ConfigManager.instance.getDataByName("SOUTH_RELIC_COMMON_NUM") ?? [];
  return `${prefixOf(event)}_${Math.min(grade, highest)}_${index}`;
}

/** The key of what a place earns; nothing without a place. */
export function placeKey(event: number, place: number, grade: number): string | undefined {
  const tier = rewardRanks().findIndex(([first = 0, last = 0]) => place >= first && place <= last);
  return tier < 0 ? undefined : rewardKey(event, grade, OWNER_REWARD + 1 + tier);
}

/** What a fallen boss gives a player, each kind of goods once. */
export function bossRewards(event: number, place: number, grade: number, isOwner: boolean): GoodsAmount[] {
  const ofPlace = previewGoods(placeKey(event, place, grade));
  const ofOwner = isOwner ? previewGoods(rewardKey(event, grade, OWNER_REWARD)) : [];
  return mergeGoods([...ofPlace, ...ofOwner]).sort((a, b) => a.tid - b.tid);
}

// The season, as "theme,rate|master type,son type,rate|…" with rates in per mille

export interface RelicStar {
  masType: number;
  sonType: number;
  /** What it adds to the relic coins. */
  rate: number;
}

export interface RelicSeason {
  /** The growth track whose fighters are blessed; 0 for none. */
  theme: number;
  themeRate: number;
  stars: RelicStar[];
}

export function readSeason(text: string): RelicSeason {
  const [[theme = 0, themeRate = 0] = [], ...stars] = asNumberRows(text);
  return {
    theme,
    themeRate,
    stars: stars.map(([masType = 0, sonType = 0, rate = 0]) => ({ masType, sonType, rate })),
  };
}

export const themeBuff = (theme: number): number | undefined =>
  ConfigManager.instance.getDataByName("SOUTH_RELIC_BUFFS")?.[theme];

/** What the stars add to so many relic coins. */
export const extraCoins = (count: number, perMille: number): number => Math.ceil((count * perMille) / PER_MILLE);

export const withExtraCoins = (goods: readonly GoodsAmount[], perMille: number): GoodsAmount[] =>
  goods.map(({ tid, count }) => ({
    tid,
    count: tid === RelicGoods.coin ? count + extraCoins(count, perMille) : count,
  }));

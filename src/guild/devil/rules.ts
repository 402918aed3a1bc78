import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { previewGoods } from "@/core/goods/goodsList";
import type { RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The skills on sale in the camp, in the order of their bar. The last one revives. */
    SECT_BEAT_DEMON_SKILL: number[];
    /** What the list of guilds asks for; the second is the least score. */
    SECT_BEAT_DEMON_RANK: number[];
    /** The currency that buys a guild another battle, and the price. */
    FAMILY_KILL_DEVIL_BUY: number[];
  }
}
const config = ConfigManager.instance;
config.define("SECT_BEAT_DEMON_SKILL", asNumbers);
config.define("SECT_BEAT_DEMON_RANK", asNumbers);
config.define("FAMILY_KILL_DEVIL_BUY", asNumbers);

export const DEVIL_SCENE = 93;
export const DEVIL_MAP = 32_093;
export const DEVIL_JUMP = 32_020;

/** The battles that a guild can have in store. */
export const MOST_STARTS = 1;
export const MOST_MESSAGE_LENGTH = 40;

/** The preview keys of the guild's box and of one felled demon. */
export const DEVIL_PRIZE = { box: "469_1", kill: "469_2" } as const;
export const DEVIL_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 470 };

/** The demon's skill, which strikes everybody who stands before it. */
export const DEVIL_SKILL = 18_020_001;

export const campSkills = (): readonly number[] => config.getDataByName("SECT_BEAT_DEMON_SKILL") ?? [];
export const leastDevilScore = (): number => config.getDataByName("SECT_BEAT_DEMON_RANK")?.[1] ?? 1;

/** What another battle costs. */
export function startPrice(): GoodsAmount | undefined {
  const [tid, count] = config.getDataByName("FAMILY_KILL_DEVIL_BUY") ?? [];
  return tid && count ? { tid, count } : undefined;
}

/** What so many felled demons are worth; without any, what one would be. */
export const killRewards = (kills = 0): GoodsAmount[] =>
  previewGoods(DEVIL_PRIZE.kill).map(({ tid, count }) => ({ tid, count: count * (kills || 1) }));

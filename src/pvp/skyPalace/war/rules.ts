import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumbers } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { OPEN_END, type RankRewards } from "@/social/ranks/rankSteps";
import type { WarInfo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The wars that a player may fight in a week. */
    LXW_COUNT: number;
    /** The scores that earn something during a war. */
    LXW_STAGE_AWARD: number[];
    /** The ids of the skills on sale there. */
    LXW_SKILLS: number[];
  }
}

const config = ConfigManager.instance;
config.define("LXW_COUNT", asNumber);
config.define("LXW_STAGE_AWARD", asNumbers);
config.define("LXW_SKILLS", asNumbers);

export const STAGE_PREVIEW = 446;
/** What the war is fought for, and what a victory and a defeat bring. */
export const WAR_REWARDS = { shown: "430_2", victory: "461_1", defeat: "461_2" };

const ends = [1, 3, 10, 50, OPEN_END];
export const FIGHTER_RANKS: RankRewards = { ends, preview: 447 };
export const GUILD_RANKS: RankRewards = { ends: [1, 2, 3, 10, OPEN_END], preview: 448 };

/** The conditions that count felled foes and fought wars. */
export const WarCondition = { Kills: 86, Wars: 87 } as const;

export const warEntries = (): number => config.getDataByName("LXW_COUNT") ?? 0;
/** Whoever has not signed up needs an entry that is left. */
export const mayJoinWar = ({ join, count }: Pick<WarInfo, "join" | "count">): boolean => join || count < warEntries();
export const warStages = (): readonly number[] => config.getDataByName("LXW_STAGE_AWARD") ?? [];
export const warSkills = (): readonly number[] => config.getDataByName("LXW_SKILLS") ?? [];

/** The master type of the packs that progress in the war earns, and its two lines. */
export const WAR_PACKS = 97;
const LINES = [1, 2];
const SHOWN_OF_LINE = 3;

/** Of each line the next three packs that are still to be had, filled up with the last ones. */
export function packsInSight(isBought: (pack: GiftPackTemp) => boolean): GiftPackTemp[] {
  return LINES.flatMap((line) => {
    const packs = [...IndulgenceGiftCate.instance.getTempByMasAndsontype(WAR_PACKS, line)].sort(
      (a, b) => a.tid - b.tid,
    );
    const next = packs.filter((pack) => !isBought(pack)).slice(0, SHOWN_OF_LINE);
    const rest = packs.filter((pack) => !next.includes(pack)).reverse();
    return [...next, ...rest.slice(0, SHOWN_OF_LINE - next.length)];
  });
}

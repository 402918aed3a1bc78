import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The skills on the map of the war, in the order of their bar. The last one revives. */
    SECT_ARMY_SKILLIDS: number[];
  }
}
ConfigManager.instance.define("SECT_ARMY_SKILLIDS", asNumbers);

export const GUILD_WAR_SWITCH = 332;
export const KILL_DEVIL_SWITCH = 480;
export const GUILD_WAR_JUMP = 32_000;

export const GUILD_WAR_MAP = 32_079;
/** The battles of one server, and those between servers. */
export const GUILD_WAR_SCENES = [79, 80] as const;

/** The preview keys of what both sides are paid. */
export const WAR_PRIZE = { victory: "443_1", defeat: "443_2" } as const;
export const WAR_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 32_000 };

export const armySkills = (): readonly number[] => ConfigManager.instance.getDataByName("SECT_ARMY_SKILLIDS") ?? [];

/** Under which a member stands in the lists of the war. */
export const memberKey = (uid: number): number => -uid;

/** The banner of each streak. One of six has none, and longer ones share the last. */
const STREAKS: Readonly<Record<number, number>> = { 1: 1, 2: 2, 3: 3, 4: 4, 5: 5, 7: 6 };
const LONGEST_STREAK = 7;

export const killDict = STREAKS;
export const shownStreak = (count: number): number => Math.min(count, LONGEST_STREAK);

/** The tabs of the frame; the last two are those of the sky palace's seat. */
export const WarTab = { KillDevil: 0, War: 1, Godware: 2, Seat: 3 } as const;

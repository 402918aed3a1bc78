import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import { push, request } from "@/core/net/messages";
import { damageRankRewards } from "../modes/steps/rankRewards";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** When the harmony boss is there: each time as its start and its length in seconds. */
    HARMONY_BOSS_TIME: number[][];
    /** The challenges of a day, how many more can be bought, and the price of one. */
    HARMONY_BOSS_CONFIG: number[];
    /** Each percentage of its life at which there is a lucky roll. */
    HARMONY_BOSS_LUCK: number[];
  }
}
ConfigManager.instance.define("HARMONY_BOSS_TIME", asNumberRows);
ConfigManager.instance.define("HARMONY_BOSS_CONFIG", asNumbers);
ConfigManager.instance.define("HARMONY_BOSS_LUCK", asNumbers);

/** The tab that the dark shadow adds to the card album. */
export const HARMONY_TAB = "harmony";

export const HARMONY_SWITCH = 475;
/** The scene and camp type of the harmony boss. */
export const HARMONY_BOSS = 90;

export interface HarmonyPanel {
  /** Its life; 0 once it has been killed. */
  hp: number;
  /** The server second at which it comes or goes. */
  time?: number;
  /** The id of its camp. */
  sceneId?: number;
  /** Who has done most to it today. */
  name?: string;
  score?: number;
}

/** Challenges left and bought, and the mask of the damage rewards taken. */
export interface HarmonyCounts {
  hmbrc: number;
  hmbb: number;
  hmbdrr: number;
  /** What the player has done to it today. */
  dmg: number;
}

type HarmonyWon = `hmluckbig_${number}_${number}`;

export const harmonyWon = (floor: number, place: number): HarmonyWon => `hmluckbig_${floor}_${place}`;

/** Where the player stands in the harmony draw, which is made floor by floor. */
export interface HarmonyDrawInfo {
  floor: number;
  /** The grand prizes left on the floor. */
  bigcount: number;
  /** 1 once the last floor is cleared. */
  hm_max: number;
  /** All draws ever made. */
  ac: number;
  [won: HarmonyWon]: number;
}

export const HarmonyOp = { Info: 1, Claim: 2 } as const;

export const DarkShadowPush = {
  harmonyCounts: push<HarmonyCounts>(1198),
  harmonyPanel: push<HarmonyPanel>(1202),
  harmonyDraw: push<HarmonyDrawInfo>(33150),
};

export const DarkShadowRequest = {
  buyHarmony: request<[null]>(1091),
  harmonyBoss: request<[op: number, value?: number]>(22130),
};

export const HARMONY_RANK_REWARDS = damageRankRewards("464");
export const HARMONY_GUILD_REWARDS = damageRankRewards("465");

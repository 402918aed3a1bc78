import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What opens each turn of field bosses: a condition's type and value. */
    MULTI_BOSS_LABEL: number[][];
    /** The most challenges, the seconds until more come back, and how many. */
    MULTI_BOSS_PARAMS: number[];
  }
}
ConfigManager.instance.define("MULTI_BOSS_LABEL", asNumberRows);
ConfigManager.instance.define("MULTI_BOSS_PARAMS", asNumbers);

/** The tabs of the boss hall, whose keys are also its pages. Other features add theirs by `addHubTab`. */
export const BossTab = { Field: 0, Personal: 1, Vip: 2, Cross: 3, Palace: 4 } as const;

export const BOSS_SWITCH = 244;
export const BossSwitch = { Personal: 242, Vip: 243, Cross: 456, Palace: 390 } as const;

/** The links to the bosses that come by the clock. */
export const BossJump = {
  Field: 32200,
  Cross: 32201,
  Harmony: 32202,
  Palace: 32203,
  Monster: 32204,
  God: 32205,
  Vip: 32206,
  Shura: 32271,
  Demon: 32272,
  WorldBoss: 32273,
  Unreal: 32274,
} as const;

/** The link of a goal that any boss counts for: to the hall, or to the road, whose bosses are there before it opens. */
export const ANY_BOSS_JUMP = 32207;

/** Field bosses that the players fight over. All others are paid for by rank. */
export const CONTESTED_FIELD = 66;

/** Using one gives a challenge. */
export const FIELD_TICKET = 500401090;
/** Its `p1`, as for pills. */
export const FIELD_TICKET_KIND = 32201;
/** The privilege rows whose rewards add up to the lucky victories of a day. */
export const FIELD_LUCK = { masterType: 83, sonType: 1 } as const;
/** How many challenges may be bought a day. */
export const FIELD_PURCHASES = { masterType: 60, sonType: 65 } as const;

/** The number of the hall's first page, for those who follow its comments. */
export const FIELD_COMMENTS = 2;

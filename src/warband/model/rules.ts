import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumbers } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { StringUtil } from "@/core/utils/StringUtil";
import { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The price of founding a band and of renaming it, the most applicants, and the least score for a place. */
    FIGHT_TEAM_CONFIGS: number[];
    /** How many days a season lasts. */
    FIGHT_TEAM_RANK_DURATION_DAY: number;
    /** How many sign-ins of a season open each step of the band's packs. */
    FIGHT_TEAM_SIGN_STEPS: number[];
  }
}
ConfigManager.instance.define("FIGHT_TEAM_CONFIGS", asNumbers, "0,0,10,1");
ConfigManager.instance.define("FIGHT_TEAM_RANK_DURATION_DAY", asNumber, 14);
ConfigManager.instance.define("FIGHT_TEAM_SIGN_STEPS", asNumbers, "0");

export const BandSwitch = {
  /** The story that is told before the opening. */
  Story: 2,
  Band: 517,
  Packs: 535,
  Stages: 537,
  Beast: 594,
  BeastPacks: 595,
  DivineArea: 597,
  Opening: 600,
  BlackFactory: 603,
  Season: 607,
} as const;

/** Measure the guardian beast's grade and the band's. */
export const BEAST_GRADE_CONDITION = 128;
export const BAND_GRADE_CONDITION = 141;

/** The master type of the packs for members; the son type is the step of sign-ins. */
export const BAND_PACKS = 113;
/** The son type of those that come with the band's grades, and the link to them all. */
export const GRADE_PACKS = 100;
export const BAND_PACKS_JUMP = 32_153;
/** The link to the band itself. */
export const BAND_JUMP = 32_154;
/** As the link of something that a grade unlocks: the frame turns to the band's isle. */
export const ISLE_LINK = 372;
/** What each day's sign-in brings a member. */
export const SIGN_IN_GOODS = "band_sign_in";

/** The kind of chat line in which a band looks for companions. */
export const BAND_RECRUITS = 26;
export const BAND_SIZE = 4;
export const MOST_NAME_LENGTH = 12;

/** The band's badges and its grades in the upgrade table. Both count as reached by the band's grade. */
export const BADGE_TYPE = 396;
export const GRADE_TYPE = 409;
export const FIRST_BADGE = 1;

const configs = (): readonly number[] => ConfigManager.instance.getDataByName(ConfigConst.FIGHT_TEAM_CONFIGS) ?? [];
export const foundingCost = (): number => configs()[0] ?? 0;
export const renameCost = (): number => configs()[1] ?? 0;
export const mostApplicants = (): number => configs()[2] ?? 0;
export const leastSeasonScore = (): number => configs()[3] ?? 0;

export const seasonDays = (): number =>
  ConfigManager.instance.getDataByName(ConfigConst.FIGHT_TEAM_RANK_DURATION_DAY) ?? 1;

export const isNameTooLong = (name: string): boolean => StringUtil.getStringLength(name) > MOST_NAME_LENGTH;

/** What a name reads like without the server's prefix. */
export const plainName = (name: string): string => name.slice(name.indexOf(".") + 1);

/** One row for each grade of a band; `needgp` is the merit that it takes. */
export const gradeRows = (): UpgradeTemp[] => rowsOf(GRADE_TYPE);

export const gradeForMerit = (merit: number): number => gradeRows().filter(({ needgp = 0 }) => needgp <= merit).length;

/** The badges that a band of that grade may wear; `p1` is the grade that unlocks one. */
export const badgesOfGrade = (grade: number): number[] =>
  rowsOf(BADGE_TYPE)
    .filter(({ p1 = 0 }) => Number(p1) <= grade)
    .map(({ sonType }) => sonType);

/** How far the members' sign-ins have opened the band's packs, from 1. */
export function signStep(signs: number): number {
  const steps = ConfigManager.instance.getDataByName(ConfigConst.FIGHT_TEAM_SIGN_STEPS) ?? [];
  return Math.max(1, steps.filter((needed) => needed <= signs).length);
}

/** The season's own list, and one for each mode. */
export const BAND_LISTS = [
  RankType.BATTLE_TEAM_RANK,
  RankType.BATTLE_TEAM_PVP,
  RankType.BATTLE_TEAM_TRIAL,
  RankType.BATTLE_TEAM_EXPED,
] as const;

/** What the places of a season earn each member. The modes have lists of their own. */
export const SEASON_REWARDS: RankRewards = { ends: [1, 2, 3, 5, 10, 20], preview: 488 };

import { App } from "@/core/App";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { checkByName, type RedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { RankType } from "@/social/ranks/RankType";
import { Position } from "./positions";
import { GUILD_SWITCH } from "./rules";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Something waits in the guild. */
    checkFamilyRedPoint(): boolean;
    /** Somebody wants to join, and the player may decide. */
    checkFamilyApplyRedPoint(): boolean;
  }
}

/** What the guild's dot sums up. The features within the guild bring theirs. */
const PARTS: readonly (keyof RedPointChecks)[] = [
  "familyDailySalaryRP",
  "familyAnimalRed",
  "checkFamilyBlood",
  "checkFamilyApplyRedPoint",
  "checkDonateRedPointHandler",
  "checkFamilyAwardRedPoint",
  "CheckSectAltarRP",
  "checkLingxiaoDrawRP",
  "lingxiaoYaoChiRedPoint",
  "checkFamilyCollege",
  "checkFamilyHunter",
  "checkFamilyTrialRP",
  "checkSwordPoolRP",
  "checkFamilyBidRp",
];
const RANKS = [RankType.family_monster_rank_2, RankType.YAOCHI_2];

/** All that waits in the guild. The features within it have the events. */
export const guildDot = dotWhile(
  () => isopen(GUILD_SWITCH, false) && App.family.isJoin,
  dotOfChecks(
    [
      ...PARTS.map((check) => () => checkByName(check)),
      ...RANKS.map((type) => () => RedPointUtils.getRankRewardRP(type)),
    ],
    [],
  ),
);

export const guildChecks = {
  checkFamilyRedPoint: guildDot.check,
  checkFamilyApplyRedPoint: () => App.family.holds(Position.Elder) && App.family.applicants.length > 0,
};

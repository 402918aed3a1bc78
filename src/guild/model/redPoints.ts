import { App } from "@/core/App";
import { checkByName, whileOpen } from "@/core/redpoint/RedPointUtils";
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

/** What the guild's dot sums up, each check with its arguments. The features within the guild bring theirs. */
const PARTS: readonly (readonly [check: string, ...args: unknown[]])[] = [
  ["familyDailySalaryRP"],
  ["familyAnimalRed"],
  ["checkFamilyApplyRedPoint"],
  ["checkDonateRedPointHandler"],
  ["checkFamilyAwardRedPoint"],
  ["CheckSectAltarRP"],
  ["checkLingxiaoDrawRP"],
  ["lingxiaoYaoChiRedPoint"],
  ["checkFamilyCollege"],
  ["checkFamilyHunter"],
  ["checkFamilyTrialRP"],
  ["checkFamilyGiftRedPoint"],
  ["getRankRewardRP", RankType.family_monster_rank_2],
  ["getRankRewardRP", RankType.YAOCHI_2],
  ["checkSwordPoolRP"],
  ["checkFamilyBidRp"],
];

export const guildChecks = {
  checkFamilyRedPoint: whileOpen(
    GUILD_SWITCH,
    () => App.family.isJoin && PARTS.some(([check, ...args]) => checkByName(check, ...args)),
  ),
  checkFamilyApplyRedPoint: () => App.family.holds(Position.Elder) && App.family.applicants.length > 0,
};

import { App } from "@/core/App";
import { checkByName, type RedPointChecks, RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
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

export const guildChecks = {
  checkFamilyRedPoint: whileOpen(
    GUILD_SWITCH,
    (): boolean =>
      App.family.isJoin &&
      (PARTS.some((check) => checkByName(check)) || RANKS.some((type) => RedPointUtils.getRankRewardRP(type))),
  ),
  checkFamilyApplyRedPoint: () => App.family.holds(Position.Elder) && App.family.applicants.length > 0,
};

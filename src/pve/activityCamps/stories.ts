/*
 * Decides which story chapters are listed, which one the main screen shows, and where a red dot is
 * due. It holds no state: every answer is worked out from App.campaign, the server clock and the
 * player's power. The checks build on one another, from a single camp to a chapter to all
 * chapters.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { CampTemp } from "../campaign/camps";
import { ACTIVITY_CAMP_SWITCH } from "./protocol";
import { canRolling } from "./rules";

/**
 * Progress, VIP level and fighting power are what the checks depend on besides the clock.
 */
export const STORY_EVENTS: readonly EventName[] = ["ACTIVITY_CAMPAIGN", "VIP_INFO_UPDATE", "TOTAL_FIGHT_CHANGE"];

/**
 * Shown when no chapter is running with time left.
 */
const FIRST_STORY = 1;

/**
 * JavaScript lists integer keys in ascending order, so the find calls below meet the lowest
 * chapter number first.
 */
export const allChapters = (): number[] => Object.keys(App.campaign.getActivityDict()).map(Number);

/** The seconds until the chapter closes; 0 or less once it has. */
export const timeLeft = (chapter: number): number =>
  (App.campaign.plotCamInfo[chapter]?.xs ?? 0) - App.clock.serverSecond;

const isRunning = (chapter: number): boolean =>
  App.campaign.activityOpen(chapter) && !App.campaign.activityHadDone(chapter);

/** Those under way or with a reward to claim, and the next to come. */
export function listedChapters(): number[] {
  const { campaign } = App;
  const chapters = allChapters();
  // Only the first chapter that isn't open. If 1 and 2 of four are open, 3 is listed as the next
  // to come, and 4 stays out unless it has a reward to claim.
  const nextOne = chapters.find((chapter) => !campaign.activityOpen(chapter));
  return chapters.filter((id) => campaign.activityCanGetReward(id) || isRunning(id) || id === nextOne);
}

/** The chapter that the main screen's button shows. */
export const currentChapter = (): number =>
  allChapters().find((chapter) => isRunning(chapter) && timeLeft(chapter) > 0) ?? FIRST_STORY;

/**
 * The field c serves as an index: at 3 it picks the fourth camp. Once it equals the number of
 * camps there is no next camp and the result is undefined.
 */
const nextCamp = (chapter: number): CampTemp | undefined =>
  App.campaign.getCamTempByChapter(chapter)[App.campaign.plotCamInfo[chapter]?.c ?? 0];

const checkWipe = (camp: CampTemp | undefined): boolean => camp !== undefined && canRolling(camp, checkReachByCondType);

function hasFight(chapter: number): boolean {
  const camp = nextCamp(chapter);
  // A chapter without info also stops here, because its timeLeft is 0 minus the server second.
  if (!camp || !isRunning(chapter) || timeLeft(chapter) <= 0) return false;
  // A player who may sweep needs no power for it. A camp without npcp3 asks for 0.
  return checkWipe(camp) || App.player.totalCap >= Number(camp.npcp3 ?? 0);
}

/**
 * The reward is asked about separately from the fight, so a chapter whose time is up still gets
 * its dot while a reward waits.
 */
const checkChapter = (chapter: number): boolean => App.campaign.activityCanGetReward(chapter) || hasFight(chapter);

export const storyChecks = {
  checkActivityWipeByTemp: checkWipe,
  checkActivityFight: hasFight,
  checkActivityRpByChapter: checkChapter,
  checkActivityRp: whileOpen(ACTIVITY_CAMP_SWITCH, () => allChapters().some(checkChapter)),
};

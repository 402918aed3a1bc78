/*
 * Applies the college rules to the live guild data and the goods held, to tell where a red point
 * belongs. The checks narrow from the whole college to a tab, a discipline and a single page or
 * position. They store nothing, so each answer is as fresh as `App.family` and the bag. The views
 * also take the open tabs and the lock of a discipline from here.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { Discipline } from "../model/college";
import {
  advanceVerdict,
  COLLEGE_SWITCH,
  CollegePage,
  canGrow,
  canStep,
  collegeTabs,
  disciplinesAt,
  elementVerdict,
  isDisciplineOpen,
  isTabOpen,
  levelVerdict,
  POSITIONS,
  starVerdict,
} from "./rules";

/**
 * These cover what the verdicts read: the guild's level, the progress of the disciplines and the
 * goods held. A check that comes to depend on anything else needs its event here, or its red point
 * goes stale.
 */
export const COLLEGE_EVENTS: readonly EventName[] = [
  "FAMILY_INFO",
  "FAMILY_COLLEGE_UPGRADE",
  "FAMILY_COLLEGE_FIVEELEMENT",
  "FAMILY_COLLEGE_STAR",
  "GOODS_UPDATE",
];

/**
 * Without a level in the guild information this is 0, which opens only what asks for no level.
 */
const guildLevel = (): number => App.family.familyInfo.g ?? 0;

export const isOpen = (discipline: Discipline): boolean => isDisciplineOpen(discipline, guildLevel());
export const openTabs = (): number[] =>
  collegeTabs(App.family.collegeInfo).filter((tab) => isTabOpen(App.family.collegeInfo, tab, guildLevel()));

/** Whether any page has something to raise of the discipline. */
const canStudy = (discipline: Discipline): boolean => isOpen(discipline) && canGrow(discipline, countHeld);

const checkFamilyCollegeUpgrade = (tab: number): boolean => disciplinesAt(App.family.collegeInfo, tab).some(canStudy);

export const collegeChecks = {
  /** Something in the college can be raised. */
  checkFamilyCollege: whileOpen(
    COLLEGE_SWITCH,
    () => App.family.isJoin && openTabs().some((tab) => checkFamilyCollegeUpgrade(tab)),
  ),
  checkFamilyCollegeUpgrade,
  // The checks by single step look at cost and progress alone. Whether the guild has opened the
  // discipline is tested in `canStudy` and `canGrowOn`.
  checkFamilyCollegeVoUpgrade: (discipline: Discipline) => levelVerdict(discipline, countHeld).ok,
  checkFamilyCollegeVoAdvance: (discipline: Discipline) => advanceVerdict(discipline, countHeld).ok,
  /** Of its card, which is the way to its elements and stars as well. */
  checkFamilyCollegeVoUpgradeOrAdvance: canStudy,
  checkFamilyCollegeVoFiveElement: (discipline: Discipline) => elementVerdict(discipline, countHeld).ok,
  checkFamilyCollegeVoStarPos: (discipline: Discipline, position: number) =>
    starVerdict(discipline, position, countHeld).ok,
};

const pageChecks: Readonly<Record<CollegePage, (discipline: Discipline) => boolean>> = {
  // The upgrade page has one button for activation, levels and advances, so it asks for the step
  // that is due and not for each kind.
  [CollegePage.Upgrade]: (discipline) => canStep(discipline, countHeld),
  [CollegePage.Elements]: collegeChecks.checkFamilyCollegeVoFiveElement,
  [CollegePage.Stars]: (discipline) =>
    POSITIONS.some((position) => collegeChecks.checkFamilyCollegeVoStarPos(discipline, position)),
};

/** Whether a page has something to raise of the discipline. */
export const canGrowOn = (page: CollegePage, discipline: Discipline): boolean =>
  isOpen(discipline) && pageChecks[page](discipline);

import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { clamp } from "@/engine/math";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";

const LAST_CHAPTER = 100;
const LAST_LEVEL = 300;

/** The pace of an ordinary player, as `docs/first-week.md` has measured it: first the lessons, then the long road. */
const LESSONS = { hours: 0.25, chapters: 13 };
const CHAPTERS_AN_HOUR = 4;
/** An idle hero gets on with the hunts by himself. */
const CHAPTERS_A_DAY = 1;
/** Behind the last chapter, idle income lifts everybody so many levels a day. */
const LEVELS_A_DAY = 9;
/** Whoever keeps up is reborn every other chapter. */
const CHAPTER_BEFORE_REBIRTH = 20;
const CHAPTERS_PER_REBIRTH = 2;
const FIRST_POWER = 1200;
const POWER_PER_CHAPTER = 1045;
const POWER_GROWTH = 1.5;
/**
 * Behind the last chapter all growth costs more and more, so it takes ever longer. After so many chapters' worth of play
 * the pace has halved.
 */
const SLOWING = 300;
/** Made-up players raise less than the main tasks hand out. */
const RESIDENTS_SHARE = 0.55;

export interface Progress {
  readonly hours: number;
  readonly chapter: number;
  readonly level: number;
  /** The rebirth grade. */
  readonly rebirth: number;
  readonly power: number;
}

/**
 * Where a made-up player stands after so many hours of play, spread over so many days. This is the place to keep them a
 * match for real ones.
 */
export function progressAfter(hours: number, days: number): Progress {
  const { hours: first, chapters } = LESSONS;
  const lessons = chapters * Math.min(1, hours / first);
  const way = lessons + CHAPTERS_AN_HOUR * Math.max(0, hours - first) + CHAPTERS_A_DAY * days;
  const chapter = clamp(Math.floor(way), 1, LAST_CHAPTER);
  const daysSinceLast = days * Math.max(0, 1 - LAST_CHAPTER / way);
  const level = Math.min(LAST_LEVEL, chapter * LEVELS_PER_CHAPTER + Math.floor(LEVELS_A_DAY * daysSinceLast));
  const power = residentPowerAt(slowed(way));
  return { hours, chapter, level, rebirth: rebirthAt(chapter, power), power };
}

/** What the rebirths ask for that come behind the last chapter. */
const powersForRebirth = fromTables(() =>
  TemplateManager.getRows("tasktemp").flatMap(({ tt, type, mv }) =>
    tt === TaskType.Rebirth && type === TaskCondition.Power ? mv : [],
  ),
);

function rebirthAt(chapter: number, power: number): number {
  const onTheRoad = Math.max(0, Math.floor((chapter - CHAPTER_BEFORE_REBIRTH) / CHAPTERS_PER_REBIRTH));
  if (chapter < LAST_CHAPTER) return onTheRoad;
  return onTheRoad + powersForRebirth().filter((needed) => needed <= power).length;
}

function slowed(way: number): number {
  const beyond = Math.max(0, way - LAST_CHAPTER);
  return way - beyond + SLOWING * Math.log1p(beyond / SLOWING);
}

/** The power with which a player who follows the tasks meets a chapter's boss. It grows on behind the last. */
export function powerAtChapter(chapter: number): number {
  return Math.round(FIRST_POWER + POWER_PER_CHAPTER * chapter ** POWER_GROWTH);
}

export const residentPowerAt = (chapter: number): number => Math.round(RESIDENTS_SHARE * powerAtChapter(chapter));

/**
 * The chapter, with a fraction, that a player of this power has usually reached: its boss is a match for him. Powers
 * beyond the end of the road have chapters of their own, whose bosses fall behind him. A match there is `foeAtPower`.
 */
export function chapterAtPower(power: number): number {
  const chapter = (Math.max(0, power - FIRST_POWER) / POWER_PER_CHAPTER) ** (1 / POWER_GROWTH);
  return Math.max(1, chapter);
}

/**
 * Behind the last chapter, bosses grow evenly, and so does the power that beats them: by this much for each chapter that
 * would follow. Players of all kinds beat such a foe with three quarters to nine tenths of what is asked.
 */
const POWER_PER_FOE = 9000;

/** The power that a chapter's boss asks for, also as the guard of a floor behind the end of the road. */
export function powerForFoe(chapter: number): number {
  const beyond = Math.max(0, chapter - LAST_CHAPTER);
  return Math.round(powerAtChapter(chapter - beyond) + POWER_PER_FOE * beyond);
}

/** The chapter, with a fraction, whose boss asks for this power. */
export function foeAtPower(power: number): number {
  const beyond = Math.max(0, power - powerAtChapter(LAST_CHAPTER));
  return chapterAtPower(power - beyond) + beyond / POWER_PER_FOE;
}

/**
 * The chapter whose boss stands in for a person of this power, where copies are fought like bosses. For a resident on the
 * road it is his own.
 */
export const chapterOfCopy = (power: number): number => chapterAtPower(power / RESIDENTS_SHARE);

import { clamp } from "@/engine/math";

const LAST_CHAPTER = 100;
const LEVELS_PER_CHAPTER = 2;

/** The pace of an ordinary player, as `docs/first-hour.md` has measured it: chapter 31 and power 97,000 in an hour. */
const CHAPTER_AFTER_AN_HOUR = 31;
const CHAPTER_SLOWDOWN = 0.75;
/** Whoever keeps up is reborn every other chapter. */
const CHAPTER_BEFORE_REBIRTH = 20;
const CHAPTERS_PER_REBIRTH = 2;
const FIRST_POWER = 1200;
const POWER_AFTER_AN_HOUR = 97_000;
const POWER_GROWTH = 1.12;

export interface Progress {
  readonly hours: number;
  readonly chapter: number;
  readonly level: number;
  /** The rebirth grade. */
  readonly rebirth: number;
  readonly power: number;
}

/** Where a made-up player stands after so many hours of play. This is the place to keep them a match for real ones. */
export function progressAfter(hours: number): Progress {
  const chapter = clamp(Math.floor(CHAPTER_AFTER_AN_HOUR * hours ** CHAPTER_SLOWDOWN), 1, LAST_CHAPTER);
  const power = Math.round(FIRST_POWER + POWER_AFTER_AN_HOUR * hours ** POWER_GROWTH);
  const rebirth = Math.max(0, Math.floor((chapter - CHAPTER_BEFORE_REBIRTH) / CHAPTERS_PER_REBIRTH));
  return { hours, chapter, level: chapter * LEVELS_PER_CHAPTER, rebirth, power };
}

/** The chapter, with a fraction, that a player of this power has usually reached: its boss is a match for him. */
export function chapterAtPower(power: number): number {
  const hours = (Math.max(0, power - FIRST_POWER) / POWER_AFTER_AN_HOUR) ** (1 / POWER_GROWTH);
  return clamp(CHAPTER_AFTER_AN_HOUR * hours ** CHAPTER_SLOWDOWN, 1, LAST_CHAPTER);
}

/** The power that an ordinary player has on reaching a chapter. */
export function powerAtChapter(chapter: number): number {
  return progressAfter((chapter / CHAPTER_AFTER_AN_HOUR) ** (1 / CHAPTER_SLOWDOWN)).power;
}

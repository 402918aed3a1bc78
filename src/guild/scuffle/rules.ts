import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS, WEEK_DAYS } from "@/core/time/units";
import { OPEN_END, type RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The ids of the skills on sale in the scuffle, as they are listed. */
    FAMILY_SCUFFLE_SKILLS: number[];
    /** The scores that earn something during a scuffle. */
    FAMILY_SCUFFLE_SCORE: number[];
  }
}

const config = ConfigManager.instance;
config.define("FAMILY_SCUFFLE_SKILLS", asNumbers);
config.define("FAMILY_SCUFFLE_SCORE", asNumbers);

export const scuffleSkills = (): readonly number[] => config.getDataByName("FAMILY_SCUFFLE_SKILLS") ?? [];
export const scuffleStages = (): readonly number[] => config.getDataByName("FAMILY_SCUFFLE_SCORE") ?? [];

export const STAGE_PREVIEW = 503;
/** What the scuffle is fought for. */
export const SHOWN_REWARDS = "501_1";
export const SCUFFLE_RANKS: RankRewards = { ends: [1, 2, 3, 10, OPEN_END], preview: 502 };

const PAID_PLACES = 8;
/** What everybody earns who has fought for a guild of that rank. The last ones are paid alike. */
export const resultRewards = (rank: number): string => `505_${Math.min(rank, PAID_PLACES)}`;

/** So many felled foes in a row make a fighter stronger, each by this share. */
const MOST_SPIRIT = 5;
const MIGHT_PER_FOE = 0.1;

export const spiritOf = (streak: number): number => Math.min(streak, MOST_SPIRIT);
export const mightOf = (streak: number): number => 1 + MIGHT_PER_FOE * spiritOf(streak);

/** Monday and Friday, where Monday is 1. */
export const SCUFFLE_DAYS: readonly number[] = [1, 5];
export const OPENS_AT = 20 * HOUR_SECONDS;
export const CLOSES_AT = OPENS_AT + 30 * MINUTE_SECONDS;
/** Whoever waits for the opening on the day itself is told a little more, so that the server has surely opened. */
const GRACE_SECONDS = 10;

/**
 * Whether the scuffle is open, and the seconds until it closes or opens next.
 * @param day From 1 for Monday to 7.
 * @param second Of that day.
 */
export function scuffleTimes(day: number, second: number, isOver: boolean): [isOpen: boolean, seconds: number] {
  if (SCUFFLE_DAYS.includes(day)) {
    if (second < OPENS_AT) return [false, OPENS_AT - second + GRACE_SECONDS];
    if (second <= CLOSES_AT && !isOver) return [true, CLOSES_AT - second];
  }
  let days = 1;
  while (!SCUFFLE_DAYS.includes(((day + days - 1) % WEEK_DAYS) + 1)) days++;
  return [false, days * DAY_SECONDS - second + OPENS_AT];
}

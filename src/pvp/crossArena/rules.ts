import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers, asTexts } from "@/core/config/configParsers";
import { HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { type TryRules, tryRules } from "../shared/tries";
import type { CrossArenaInfo, Entrant } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The scores at which the ladder's stages begin. */
    CROSS_ARENA_SCORES: number[];
    /** The victories of a season that open its boxes. */
    CROSS_ARENA_WINS: number[];
    /** Matches a day, purchases a day, and the price of one in jade. */
    CROSS_ARENA_COUNT: number[];
    /** When the fights of each round of the finals begin, as "20:00". */
    CROSS_ARENA_TIME: string[];
    /** By group: its name, and the draw positions of its four entrants in the order of the bracket. */
    CROSS_1V1_GROUP_SUPPORT: number[][];
  }
}
ConfigManager.instance.define("CROSS_ARENA_SCORES", asNumbers);
ConfigManager.instance.define("CROSS_ARENA_WINS", asNumbers);
ConfigManager.instance.define("CROSS_ARENA_COUNT", asNumbers);
ConfigManager.instance.define("CROSS_ARENA_TIME", asTexts);
ConfigManager.instance.define("CROSS_1V1_GROUP_SUPPORT", asNumberRows);

const config = ConfigManager.instance;

// The ladder

export const LADDER_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 16], preview: "cross_week" };

export const stageScores = (): number[] => config.getDataByName("CROSS_ARENA_SCORES") ?? [];
/** The stage that a score has reached, from 1. */
export const stageOf = (score: number): number => stageScores().filter((least) => score >= least).length;
/** The score of the next stage; nothing at the top. */
export const targetScore = (score: number): number | undefined => stageScores()[stageOf(score)];
/** What reaching the stage after this one gives. */
export const promotionKey = (stage: number): string => `72_${90 + stage}`;

export const winCounts = (): number[] => config.getDataByName("CROSS_ARENA_WINS") ?? [];
export const winBoxKey = (wins: number): string => `73_${wins}`;
/** What a match gives. */
export const matchGoods = (won: boolean): string => `74_${won ? 1 : 2}`;

/** The road's coins that a victory brings besides, by stage. */
export const stageCoins = (stage: number): number => stage - 1;

export const matchTries = (): TryRules => tryRules(config.getDataByName("CROSS_ARENA_COUNT"));

// The finals

export const FINAL_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 4, 8, 16], preview: 72, after: 100 };
/** The titles of the first four, from the champion's. */
export const FINAL_TITLES = [121_603, 121_604, 121_605, 121_606] as const;
export const ENTRANTS = 16;
/** Once a round of this number begins, the winners of the groups meet. */
export const FINAL_STAGE = 2;
export const LAST_ROUND = 4;
/** The group that stands for the final stage. */
export const ALL_GROUPS = 4;
/** Neighbours in this order meet first. */
const GROUP_ORDER = [0, 3, 1, 2];
/** The jade that a support costs. */
export const STAKE = 50;

/** The draw positions of a group, or of all of them, in the order of the bracket. */
export function bracketOf(group: number): number[] {
  const groups = config.getDataByName("CROSS_1V1_GROUP_SUPPORT") ?? [];
  const chosen = group === ALL_GROUPS ? GROUP_ORDER : [group];
  return chosen.flatMap((each) => groups[each]?.slice(1) ?? []);
}

/** Whoever has reached a slot of the tree: 1 at its top, 2 and 3 below, 4 to 7 at its foot. */
export function positionAt(slot: number, group: number, rounds: readonly number[][]): number | undefined {
  const bracket = bracketOf(group);
  const level = Math.floor(Math.log2(slot));
  const size = bracket.length / 2 ** level;
  const index = slot - 2 ** level;
  const branch = bracket.slice(index * size, (index + 1) * size);
  const round = (group === ALL_GROUPS ? LAST_ROUND : FINAL_STAGE) - level;
  return rounds[round]?.find((fid) => branch.includes(fid));
}

/** Whom an entrant meets in a round. */
export function rivalIn(round: number, fid: number, survivors: readonly number[]): number | undefined {
  const bracket = bracketOf(ALL_GROUPS);
  const branchOf = (position: number) => Math.floor(bracket.indexOf(position) / 2 ** (round + 1));
  return survivors.find((other) => other !== fid && branchOf(other) === branchOf(fid));
}

/** When the fights of a round begin, as "20:00". */
export const roundTime = (round: number): string | undefined => config.getDataByName("CROSS_ARENA_TIME")?.[round];

/** The second of the day of that time. */
export function roundSecond(round: number): number | undefined {
  const text = roundTime(round);
  const [hours = 0, minutes = 0] = text?.split(":").map(Number) ?? [];
  return text === undefined ? undefined : hours * HOUR_SECONDS + minutes * MINUTE_SECONDS;
}

export const supportLimit = (round: number): number => (round - 1 < 2 ? 4 : 1);

/** The supports that the player may still place. */
export const supportsLeft = ({ round, mstand }: Pick<CrossArenaInfo, "round" | "mstand">): number =>
  supportLimit(round) - Object.keys(mstand).length;

/** The text key of what keeps a support from being placed; nothing when it can be. */
export function supportObstacle(
  info: Pick<CrossArenaInfo, "round" | "mstand" | "rounds" | "entrants" | "time">,
  entrant: Entrant | undefined,
  second: number,
): string | undefined {
  const survivors = info.rounds[info.round] ?? [];
  const rival = entrant && rivalIn(info.round, entrant.fid, survivors);
  const rivalUid = info.entrants.find(({ fid }) => fid === rival)?.uid;
  if (!entrant || entrant.s || rival === undefined || !survivors.includes(entrant.fid)) return "cross_support_out";
  if (second >= info.time) return "cross_support_late";
  if (info.mstand[entrant.uid] || (rivalUid !== undefined && info.mstand[rivalUid])) return "cross_support_placed";
  return supportsLeft(info) > 0 ? undefined : "cross_support_none";
}

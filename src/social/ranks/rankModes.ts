import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PersonCard } from "../people/PersonCard";
import type { LastPlace } from "./protocol";
import type { RankVO } from "./RankVO";
import type { RankRewards } from "./rankSteps";

/** What a row says of the holder of a place. */
export interface PlaceTexts {
  name: string;
  /** A second line, such as who leads the guild. */
  note: string;
  power: string;
  score: string;
}

/** All that the rank kit must know of a list to show it. Text keys, unless said otherwise. */
export interface RankMode {
  title: string;
  /** The heading of the scores. */
  score: string;
  /** The caption of the player's own score, where it is no "my" before the heading. */
  ownScore?: string;
  /** What holds the places, and the caption of the player's own, where neither players nor guilds compete. */
  holder?: string;
  ownPlace?: string;
  /** The heading of the power, where rows show that as well. */
  power?: string;
  rewards?: RankRewards;
  /** Which season it is, where the rewards change with it. */
  season?(): number;
  /** What the first places may wear, which rows show in place of a score. */
  titles?: readonly number[];
  /** Lists that many places even while nobody holds them, where nothing is paid. */
  places?: number;
  /** Rich text for a player without a place: what it takes to get one. */
  limit?(): string;
  /** What the first player may say, where the usual boasts don't suit the list. */
  speech?: string;
  /** The server second at which the period ends. */
  endSecond?(): number | undefined;
  /** What is said once that has passed, if not that the period is over. */
  endedKey?: string;
  /** It is run a single time, and so its page has no last period to show. */
  once?: boolean;
  /** Across all servers. */
  isGlobal?: boolean;
  /** Tells that a reward beside those of the places can be claimed. */
  redDot?: RedDot;
  /** Opens those rewards, if they aren't its glorious deeds. */
  openStages?(): void;
  /** How a score reads, where it is no amount. */
  scoreText?(score: number): string;
  /** Where a row says something else than name, power and score. */
  texts?(entry: RankVO): Partial<PlaceTexts>;
  /** The first place also names the guild of the player who holds it. */
  namesGuild?: true;
  /** Who stands beside the first player. */
  partner?(leader: RankVO): PersonCard | undefined;
  /** Only for a mode whose own messages carry the place of the last period; else the rank kit's do. */
  lastPlace?(): LastPlace | undefined;
}

/** What a place takes at least, in the words that head the scores. */
export const leastToRank = (scoreKey: string, least = 0): string =>
  Language.getString("rank_least", Language.getString(scoreKey), least);

/** The `endSecond` of a list that is settled with the week. */
export const weekEnds = (): number => serverClock.serverSecond + DateUtil.getEndWeekSec();

const modes = new Registry<string, RankMode>("rank modes");

/** `type` is a member of `RankType`. */
export function addRankMode(type: string, mode: RankMode): void {
  modes.register(type, mode);
}

export const rankModeOf = (type: string | number): RankMode | undefined => modes.find(String(type));

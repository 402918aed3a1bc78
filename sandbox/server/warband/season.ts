import { DAY, SECOND, startOfDay, type World } from "@sandbox/server/runtime";
import { RankType } from "@/social/ranks/RankType";
import { seasonDays } from "@/warband/model/rules";
import { everyDays, type RankPeriod } from "../social/ranks/RankBoard";
import { rankScoreOf } from "../social/ranks/tally";
import type { Band } from "./bands";

/** All bands share one season, which begins at a midnight. */
export function seasonOf({ openDay, now }: World): { period: number; et: number } {
  const days = seasonDays();
  const daysLeft = days - ((openDay - 1) % days);
  return { period: Math.floor((openDay - 1) / days) + 1, et: (startOfDay(now) + daysLeft * DAY) / SECOND };
}

/** Asked at midnight: whether a season is over. */
export const everySeason: RankPeriod = (world) => everyDays(seasonDays())(world);

export const scoreIn = (world: World, band: Band, type: string = RankType.BATTLE_TEAM_RANK): number =>
  rankScoreOf({ world, id: band.id }, type);

import { DAY, found, startOfDay } from "@sandbox/server/runtime";
import { sequence, sumOf } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import { BOSS_RANKS, TIME_WORLDS, type TimeWorld } from "@/pve/timePlay/protocol";
import { BOSS_REWARDS, bossFloors } from "@/pve/timePlay/rules";
import { chapterOfCopy } from "../../social/people/progress";
import type { Resident } from "../../social/people/Resident";
import { everyDays, peopleBoard } from "../../social/ranks/RankBoard";
import { rankScoreOf } from "../../social/ranks/tally";
import { bossAt, lifeOf, SEASON_DAYS, timeBosses, worldOf } from "./bossStates";

const bossOfWorld = (world: TimeWorld) =>
  found(
    timeBosses().find((camp) => worldOf(camp) === world),
    "no boss",
  );

/** A resident fells one floor after the other through the season. The keenest get as far as they are a match for them. */
function residentScore(resident: Resident, world: TimeWorld): number {
  const camp = bossOfWorld(world);
  const { now, openedAt } = resident.world;
  // The midnight at which a season is settled still belongs to it.
  const seasons = (now - 1 - startOfDay(openedAt)) / (SEASON_DAYS * DAY);
  const zeal = resident.zeal(`time boss ${world} ${Math.floor(seasons)}`, 2);
  const chapter = chapterOfCopy(resident.progress.power);
  const matched = sequence(bossFloors(camp), 1).filter((floor) => bossAt(camp, floor).chapter <= chapter);
  const floors = (seasons % 1) * zeal * matched.length;
  return sumOf(sequence(Math.ceil(floors)), (below) => lifeOf(camp, below + 1) * clamp(floors - below, 0, 1));
}

/** For each world, who has done most damage there in a season. */
export const bossRanks = Object.fromEntries(
  TIME_WORLDS.map((world) => {
    const list = BOSS_RANKS[world];
    return [
      list,
      peopleBoard({
        score: (player) => rankScoreOf(player, list),
        residentScore: (resident) => residentScore(resident, world),
        rewards: BOSS_REWARDS,
        period: everyDays(SEASON_DAYS),
        mailedAs: () => `${bossOfWorld(world).name}伤害榜`,
      }),
    ];
  }),
);

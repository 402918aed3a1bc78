import { DAY, found, startOfDay } from "@sandbox/server/runtime";
import { fromTables } from "@/core/config/TemplateManager";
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

/** What each floor of a world asks for, as lists measure hundreds of residents by it. */
const floorsOf = fromTables(() =>
  Object.fromEntries(
    TIME_WORLDS.map((world) => {
      const camp = bossOfWorld(world);
      const floors = sequence(bossFloors(camp), 1);
      return [world, floors.map((floor) => ({ chapter: bossAt(camp, floor).chapter, life: lifeOf(camp, floor) }))];
    }),
  ),
);

/** A resident fells one floor after the other through the season. The keenest get as far as they are a match for them. */
function residentScore(resident: Resident, world: TimeWorld): number {
  const { now, openedAt } = resident.world;
  // The midnight at which a season is settled still belongs to it.
  const seasons = (now - 1 - startOfDay(openedAt)) / (SEASON_DAYS * DAY);
  const zeal = resident.zeal(`time boss ${world} ${Math.floor(seasons)}`, 2);
  const chapter = chapterOfCopy(resident.progress.power);
  const floors = floorsOf()[world] ?? [];
  const felled = (seasons % 1) * zeal * floors.filter((floor) => floor.chapter <= chapter).length;
  return sumOf([...floors.entries()], ([below, { life }]) => life * clamp(felled - below, 0, 1));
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

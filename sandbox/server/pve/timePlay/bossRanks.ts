import { found } from "@sandbox/server/runtime";
import { bossAttributes } from "@/battle/room/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import { BOSS_RANKS, TIME_WORLDS } from "@/pve/timePlay/protocol";
import { BOSS_REWARDS } from "@/pve/timePlay/rules";
import { everyDays, peopleBoard } from "../../social/ranks/RankBoard";
import { rankScoreOf } from "../../social/ranks/tally";
import { LIFE_SCALE, SEASON_DAYS, timeBosses, worldOf } from "./bossStates";

/** Of a boss that suits them, how often residents fell it in a season. */
const RESIDENT_FLOORS = 4;

/** For each world, who has done most damage there in a season. */
export const bossRanks = Object.fromEntries(
  TIME_WORLDS.map((world) => {
    const list = BOSS_RANKS[world];
    return [
      list,
      peopleBoard({
        score: (player) => rankScoreOf(player, list),
        residentScore(resident) {
          const { openDay } = resident.world;
          const part = (((openDay - 1) % SEASON_DAYS) + 1) / SEASON_DAYS;
          const look = guardOf(1);
          const life = look
            ? bossAttributes({ ...look, chapter: resident.progress.chapter, lifeScale: LIFE_SCALE }).hp
            : 0;
          return life * part * resident.chance(`time boss ${world}`).between(0, RESIDENT_FLOORS);
        },
        rewards: BOSS_REWARDS,
        period: everyDays(SEASON_DAYS),
        mailedAs: () =>
          found(
            timeBosses().find((camp) => worldOf(camp) === world),
            "no boss",
          ).name,
      }),
    ];
  }),
);

import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { childSystem } from "@/child/model/childSystems";
import { SHIKIGAMI_RACES } from "@/shikigami/frame/races";
import { SkgmType } from "@/shikigami/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { RaceKind } from "../races/raceTypes";

/** The companions are no card system, but grow in the same two ways: slots are fed, and cards gain stars. */
const companions = { name: "shikigami", types: { card: SkgmType.Card, grade: SkgmType.Slot }, races: SHIKIGAMI_RACES };

type RacedSystem = CardSystem | typeof companions;

export interface GameOpenRace {
  /** The number by which the growth screens know the race. */
  type: number;
  /** What it compares: the power that comes from this system. */
  system: RacedSystem;
  list: RankType;
}

const race = (system: RacedSystem, list: RankType): GameOpenRace => ({
  type: system.races?.[RaceKind.GameOpen]?.[0] ?? 0,
  system,
  list,
});

/** From the server's first day on they follow one another, in the order in which newcomers meet the systems. */
export const GAME_OPEN_RACES: readonly GameOpenRace[] = [
  race(companions, RankType.GAME_OPEN_SHIKIGAMI),
  race(rideSystem, RankType.GAME_OPEN_RIDE),
  race(wingSystem, RankType.GAME_OPEN_WING),
  race(talismanSystem, RankType.GAME_OPEN_TALISMAN),
  race(bladeSystem, RankType.GAME_OPEN_BLADE),
  race(artifactSystem, RankType.GAME_OPEN_ARTIFACT),
  race(enlivenerSystem, RankType.GAME_OPEN_ENLIVENER),
  race(childSystem, RankType.GAME_OPEN_CHILD),
];

export const DAYS_PER_RACE = 2;

/** The number of the race that runs on a server day, from 1. After the last there is none with that number. */
export const raceStepOn = (day: number): number => Math.ceil(day / DAYS_PER_RACE);

export const gameOpenRewards = ({ type }: Pick<GameOpenRace, "type">): RankRewards => ({
  ends: [1, 2, 3, 10, 50, 100],
  preview: `gor_${type}`,
});

/** The master type of its packs. The son type is that of the race, `p3` the page. */
export const GAME_OPEN_PACKS = 32_850;

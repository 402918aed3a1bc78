import { RaceKind, type RaceTypes } from "@/activity/races/raceTypes";

/** What the companions count as in the rank races. */
export const SHIKIGAMI_RACES: RaceTypes = { [RaceKind.GameOpen]: [1] };

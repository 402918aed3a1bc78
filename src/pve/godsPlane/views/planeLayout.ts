import { OlympusMode } from "../olympusModes";

interface Place {
  x: number;
  y: number;
}

/** Where the temples of Olympus stand, Athena's above all others. */
export const TEMPLE_PLACES: Readonly<Record<OlympusMode, Place>> = {
  [OlympusMode.Athena]: { x: 204, y: 90 },
  [OlympusMode.Zodiac]: { x: 20, y: 190 },
  [OlympusMode.Defence]: { x: 388, y: 190 },
  [OlympusMode.Labyrinth]: { x: 30, y: 390 },
  [OlympusMode.Camps]: { x: 378, y: 390 },
  [OlympusMode.Draw]: { x: 204, y: 480 },
  [OlympusMode.PhantomSpace]: { x: 50, y: 610 },
  [OlympusMode.Achievements]: { x: 358, y: 610 },
};

/** The plane's map is higher than the screen: the areas climb from its foot. */
export const MAP_SIZE = { width: 560, height: 1340 };
export const FIRST_SCROLL = 531;

/** The middle of each area's isle. */
export const AREA_PLACES: Readonly<Record<number, Place>> = {
  1: { x: 340, y: 1120 },
  2: { x: 136, y: 805 },
  3: { x: 350, y: 500 },
  4: { x: 160, y: 180 },
};
export const ISLE_SIZE = 240;

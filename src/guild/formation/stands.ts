import type { XY } from "@/core/utils/GMath";
import { sequence } from "@/core/utils/lists";

export const SQUADS: readonly number[] = [1, 2, 3, 4];
/** So many of a squad fight at a time. The others relieve those who fall. */
export const PLACES = 3;

/** The player's side fights from below, the foes from above. */
export const Side = { Own: 0, Foe: 1 } as const;

export interface Stand extends XY {
  scale: number;
  /** For a fighter who is transformed. */
  tscale: number;
}

export const FORMATION_FIELD = { width: 640, height: 1200 };
export const FIELD_MIDDLE: XY = { x: FORMATION_FIELD.width / 2, y: 580 };

const COLUMN = 114;
/** From the middle to the front rank, and from rank to rank. */
const FRONT = 58;
const RANK = 62;
const BOSS = 268;

const towards = (side: number): number => (side === Side.Own ? 1 : -1);

/** Where the fighter on a place of a squad stands, both counted from the first; nothing beyond the places. */
export function standOf(side: number, squad: number, place: number): Stand | undefined {
  const column = SQUADS.indexOf(squad);
  if (column < 0 || place < 0 || place >= PLACES) return undefined;
  // Every other rank stands in the gaps, so that no name hides a face.
  const gap = place % 2 === 1 ? towards(side) / 2 : 0;
  return {
    x: FIELD_MIDDLE.x + (column - (SQUADS.length - 1) / 2 + gap) * COLUMN,
    y: FIELD_MIDDLE.y + towards(side) * (FRONT + place * RANK),
    scale: 0.72,
    tscale: 0.6,
  };
}

export function bossStand(side: number): Stand {
  // The own one stands before his squads and must not hide them; the other's name must not reach the header.
  const [scale, distance] = side === Side.Own ? [0.62, BOSS] : [0.66, BOSS - 28];
  return { x: FIELD_MIDDLE.x, y: FIELD_MIDDLE.y + towards(side) * distance, scale, tscale: scale };
}

export const allStands = (): Stand[] =>
  [Side.Own, Side.Foe].flatMap((side) =>
    SQUADS.flatMap((squad) => sequence(PLACES).flatMap((place) => standOf(side, squad, place) ?? [])),
  );

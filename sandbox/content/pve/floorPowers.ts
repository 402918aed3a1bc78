import { powerForFoe } from "@sandbox/server/social/people/progress";
import type { AttributeTemp } from "@/core/config/rows";
import { sequence } from "@/core/utils/lists";

const ROWS_PER_CAMP = 1000;

/** In chapters of the road, also of those that would follow its last. */
export interface FloorPace {
  /** Whose players are a match for the first floor. */
  from: number;
  /** How much later the next floor suits an ordinary player. */
  step: number;
  /**
   * Behind so many floors, each further one takes so much longer than the one before it. Players leave the road's end far
   * behind them, and a camp's last floors are for those.
   */
  widens?: { after: number; by: number };
}

/** A camp's column of attribute templates. */
export const floorAttrs = (mapId: number): number => mapId * ROWS_PER_CAMP + 1;

/** Rounded, as players compare it with their own. */
export const powerOfChapter = (chapter: number): number => Math.round(powerForFoe(chapter) / 100) * 100;

/** The chapter whose players are a match for whoever comes after so many floors. */
export function chapterAfter(floors: number, { from, step, widens }: FloorPace): number {
  const wide = widens ? Math.max(0, floors - widens.after) : 0;
  return from + floors * step + ((widens?.by ?? 0) * wide * (wide + 1)) / 2;
}

/**
 * The rows of `attrtemp` that say what each floor asks for: what a player has at a chapter, and ever later ones.
 * @param before The floors of the camps before this one, if they are counted throughout.
 */
export function floorPowers(mapId: number, floors: number, pace: FloorPace, before = 0): Record<number, AttributeTemp> {
  const rows = sequence(floors).map((floor) => [
    floorAttrs(mapId) + floor,
    { attrcap: powerOfChapter(chapterAfter(before + floor, pace)) },
  ]);
  return Object.fromEntries(rows);
}

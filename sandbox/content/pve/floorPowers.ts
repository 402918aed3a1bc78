import { powerAtChapter } from "@sandbox/server/social/people/progress";
import type { AttributeTemp } from "@/core/config/rows";
import { sequence } from "@/core/utils/lists";

const ROWS_PER_CAMP = 1000;

/** A camp's column of attribute templates. */
export const floorAttrs = (mapId: number): number => mapId * ROWS_PER_CAMP + 1;

/** Rounded, as players compare it with their own. */
export const powerOfChapter = (chapter: number): number => Math.round(powerAtChapter(chapter) / 100) * 100;

/** The rows of `attrtemp` that say what each floor asks for: what a player has at a chapter, and ever later ones. */
export function floorPowers(
  mapId: number,
  floors: number,
  { from, step }: { from: number; step: number },
): Record<number, AttributeTemp> {
  const rows = sequence(floors).map((floor) => [
    floorAttrs(mapId) + floor,
    { attrcap: powerOfChapter(from + floor * step) },
  ]);
  return Object.fromEntries(rows);
}

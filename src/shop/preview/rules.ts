import type { GiftPackTemp } from "@/core/config/rows";

/** Packs that help with the functions to come. */
export const HELP_PACK_TYPE = 33;
export const HELP_BANNER = 31;

/**
 * Which function the preview turns to: the first that is not open yet, or whose pack is still to be had. While all are
 * done, the present one stays.
 */
export function jumpIndexOf(
  packs: readonly GiftPackTemp[],
  isDone: (pack: GiftPackTemp) => boolean,
  selected: number,
): number {
  if (selected < 0) return 0;
  const next = packs.findIndex((pack) => !isDone(pack));
  return next < 0 ? selected : next;
}

/** The pictures at the head of the moon box's pages. Pure: the content build draws them. */
export const MOON_BANNER = { draw: 59, packs: 63, track: 33160, timeTreasure: 33161, upgrade: 33162 } as const;

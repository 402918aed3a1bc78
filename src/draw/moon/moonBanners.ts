/** The pictures at the head of the moon box's pages. Pure: the content build draws them. */
export const MOON_BANNER = { draw: 59, packs: 63, track: 33181, timeTreasure: 33182, upgrade: 33183 } as const;

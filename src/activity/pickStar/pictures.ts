/** Pure: the content build draws the pictures under these names. */
export const starPicture = (name: string): string => `pickstar_json.ps_${name}_png`;

/** A floor of the tower: how far the next one is, and the repeat of the sky behind. */
export const TOWER_FLOOR = { width: 330, height: 176 } as const;
export const SKY_HEIGHT = 700;

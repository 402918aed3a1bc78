/** Pure: the content build draws the pictures under these names. */
export const starPicture = (name: string): string => `pickstar_json.ps_${name}_png`;

export const TOWER_FLOOR = { width: 330, height: 176 } as const;
/** After so much the sky behind the tower repeats. */
export const SKY_HEIGHT = 760;

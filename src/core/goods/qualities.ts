/** The quality of goods that have none. */
export const PLAIN_QUALITY = 100;

export const qualityColors = {
  1: 0x15ff0f,
  2: 0x2fb3ff,
  3: 0x00e4ff,
  4: 0xc865ff,
  5: 0xff9009,
  6: 0xff1b1b,
  7: 0xfff112,
  8: 0x15ff0f,
  9: 0xff60f9,
  10: 0x8f9bff,
  11: 0xffc9a3,
  12: 0x9dffe8,
  99: 0xffe9a8,
  [PLAIN_QUALITY]: 0xffffff,
} as const;

type Quality = keyof typeof qualityColors;

function isQuality(value: number): value is Quality {
  return value in qualityColors;
}

/** The colour of a quality; an unknown quality is plain. */
export function qualityColor(quality: number): number {
  return qualityColors[isQuality(quality) ? quality : PLAIN_QUALITY];
}

/** The resource name of the frame behind goods of a quality. */
export function qualityArt(quality: number): string {
  return `core_json.quality_${isQuality(quality) ? quality : PLAIN_QUALITY}_png`;
}

/** The same of the ground behind the head of a tip. */
export const tipGround = (quality: number): string => `game_json.game_tipBg_${quality}_png`;

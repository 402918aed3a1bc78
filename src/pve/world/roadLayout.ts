type Place = readonly [x: number, y: number];

export const ROAD = { width: 540, height: 480, nodeSize: 70, backgrounds: 5 } as const;

/** The top left corners of the ten chapter nodes. */
export const NODE_PLACES: readonly Place[] = [
  [130, 370],
  [264, 389],
  [380, 338],
  [204, 304],
  [62, 280],
  [115, 196],
  [283, 185],
  [380, 123],
  [204, 130],
  [193, 63],
];

/** Where the marker's middle is on the small chapter before each node: clear of every node and its number. */
export const MARKER_PLACES: readonly Place[] = [
  [120, 430],
  [235, 430],
  [385, 440],
  [340, 355],
  [168, 318],
  [152, 285],
  [235, 230],
  [390, 220],
  [327, 140],
  [180, 150],
];

/** A stretch of the long map. Each holds one place, this far to the left or right of the middle by turns. */
export const STRETCH = { width: 540, height: 198, swing: 115 } as const;

/** The landmarks of the world chapters, which come round again after the last. */
export const BUILDINGS = 10;

export const worldPicture = (name: string): string => `world_json.${name}_png`;
export const buildingPicture = (worldChapter: number): string => worldPicture(`build${worldChapter % BUILDINGS}`);
export const roadBackground = (bigChapter: number): string =>
  `task_bg_${bigChapter % ROAD.backgrounds || ROAD.backgrounds}_jpg`;

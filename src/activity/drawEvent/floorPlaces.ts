/** The floors of the shop on its map, from the first on, and their size. The way leads from each to the next. */
export const FLOOR_PLACES = [
  [0, 14],
  [112, 82],
  [264, 58],
  [373, 144],
  [319, 266],
  [167, 212],
  [24, 280],
] as const;
export const FLOOR_SIZE = { width: 118, height: 104 } as const;

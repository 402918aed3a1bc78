interface AreaPlace {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Where the areas lie on the map. */
export const AREA_PLACES: Readonly<Record<number, AreaPlace>> = {
  1: { w: 248, h: 269, x: 0, y: 32 },
  2: { w: 275, h: 268, x: 236, y: 31 },
  3: { w: 262, h: 218, x: 249, y: 325 },
  4: { w: 242, h: 232, x: 0, y: 308 },
  5: { w: 242, h: 232, x: 0, y: 537 },
  6: { w: 258, h: 207, x: 245, y: 549 },
  7: { w: 412, h: 244, x: 50, y: 765 },
};
export const SHADOW_MAP = { width: 512, height: 1030 };
/** The sky above the first areas, which the page leaves out so that the next ones show their names. */
export const EMPTY_SKY = 40;
/** The side of an area's picture, which stands in the middle of its place. */
export const LAND_SIZE = 220;

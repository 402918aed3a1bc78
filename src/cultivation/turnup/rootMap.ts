// Pure: the content build draws the path that joins the steps.

export const ROOT_MAP = { width: 420, height: 190 } as const;
export const NODE_SIZE = 52;

/** The steps of a root climb to and fro, and end in the large one at the top. */
export const NODE_PLACES: readonly (readonly [x: number, y: number])[] = [
  [20, 138],
  [90, 118],
  [160, 138],
  [230, 118],
  [300, 138],
  [358, 84],
  [290, 56],
  [220, 72],
  [150, 52],
  [80, 10],
];

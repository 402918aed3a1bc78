/** The numbered layers, bottom to top. */
export const Layer = { Scene: 1, MapOverlay: 2, Bars: 3, Frames: 4, Popups: 5, Top: 6 } as const;
export type Layer = (typeof Layer)[keyof typeof Layer];

export const LayerMode = {
  Plain: 0,
  /** Over a backdrop; a tap on the backdrop closes the view. */
  Modal: 1,
  /** Over a backdrop that only keeps touches from what lies beneath. */
  Cover: 2,
  /** Over a backdrop whose taps go to the view's `touchBlankSpace`. */
  Frame: 3,
} as const;
export type LayerMode = (typeof LayerMode)[keyof typeof LayerMode];

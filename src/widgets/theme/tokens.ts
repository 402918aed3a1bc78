// The game's look as plain values. The content build reads this module too, so it imports only plain data.

export const colors = {
  // Surfaces, from the darkest to the lightest.
  well: 0x070f14,
  bar: 0x0b161c,
  pageBottom: 0x10222b,
  pageTop: 0x203c49,
  panelBottom: 0x1b3641,
  panelTop: 0x2a505e,
  line: 0x3a6270,

  // Accents: a light, a middle and a dark tone each.
  goldLight: 0xfff2c4,
  gold: 0xd99a2b,
  goldDark: 0x8a5a14,
  jadeLight: 0x5cc9a8,
  jade: 0x1f7764,
  jadeDark: 0x124a3f,
  redLight: 0xf47a62,
  red: 0xb92f27,
  redDark: 0x6e1714,
  redDot: 0xf5413d,

  // Text on dark surfaces.
  text: 0xf9f3d7,
  textSoft: 0xcfdde2,
  textMuted: 0x8fa8b2,
  textDisabled: 0x989898,
  textGold: 0xf5c65a,
  gain: 0x41ff28,
  warning: 0xff2d2d,
  link: 0x48deff,
  white: 0xffffff,
  /** Text on a gold surface. */
  textOnGold: 0x5a2f08,
  /** The outline that keeps text readable over the map and over pictures. */
  outline: 0x10181c,
} as const;

/** Top-to-bottom colour stops. */
export const gradients = {
  gold: [colors.goldLight, colors.gold],
  goldText: [colors.goldLight, 0xe8ac3c],
  jade: [colors.jadeLight, colors.jade],
  red: [colors.redLight, colors.red],
  grey: [0x7d8a90, 0x4a565c],
  page: [colors.pageTop, colors.pageBottom],
  panel: [colors.panelTop, colors.panelBottom],
} as const;

export { PLAIN_QUALITY, qualityColor, qualityColors } from "@/core/goods/qualities";

export const textSizes = { tiny: 14, caption: 16, body: 18, heading: 20, large: 24, title: 32 } as const;

export const spacing = { xs: 4, sm: 8, md: 12, lg: 20, xl: 32 } as const;

export const radii = { small: 6, medium: 10, large: 16 } as const;

/** The shipped faces: `body` in regular and bold, `title` in bold. */
export const fontFamilies = { body: "Game Sans", title: "Game Serif" } as const;

/** Where the parts of a full screen sit, in design pixels. */
export const frameMetrics = {
  width: 540,
  height: 960,
  headerHeight: 94,
  tabRowHeight: 110,
  /** From the screen's edge to a page's content. */
  margin: 20,
  popupWidth: 480,
  slotSize: 78,
} as const;

export { cssColor } from "@/engine/text/TextStyle";

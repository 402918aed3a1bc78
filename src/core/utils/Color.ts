/**
 * Named colours. A name that starts with `s` is a text for markup and one with `x` a number; a few names differ from
 * their values, which hold. Skins take their colours from the theme instead.
 */
export const Color = {
  A: 0xffe241,
  B: 0xf9f3d7,
  /** The player has enough. */
  C: 0x41ff28,
  /** The player has too little. */
  D: 0xff2d2d,
  E: 0xfd44f9,
  F: 0xffab3d,
  H: 0x48deff,
  J: 0xfad60f,
  K: 0x000000,
  /** Text outline. */
  storke: 0x332e2e,

  xffe241: 0xffe241,
  xf9f3d7: 0xf9f3d7,
  x4eff28: 0x4eff28,
  x0d8301: 0x0d8301,
  xff2d2d: 0xff2d2d,
  xfd44f9: 0xfd44f9,
  xffab3d: 0xffab3d,
  x48deff: 0x48deff,
  x0dbbfa: 0x0dbbfa,
  x332E2E: 0x332e2e,
  x989898: 0x989898,
  xfad60f: 0xfad60f,
  x325384: 0x325384,
  xec881e: 0xec881e,
  x764627: 0x764627,
  x462e15: 0x462e15,
  x6f6f6f: 0x6f6f6f,
  s325384: 0x325384,

  sffe241: "#ffe241",
  sf9f3d7: "#f9f3d7",
  s41ff28: "#41ff28",
  s4eff28: "#4eff28",
  s0d8301: "#0d8301",
  sff2d2d: "#ff2d2d",
  sffab3d: "#ffab3d",
  s48deff: "#48deff",
  s0dbbfa: "#0dbbfa",
  s989898: "#989898",
  s6f6f6f: "#6f6f6f",
  sebe6d5: "#e9f1f5",
  sfc48ad: "#fd44f9",

  /** By quality. */
  DQ1: 0x15ff0f,
  DQ2: 0x2fb3ff,
  DQ3: 0x00e4ff,
  DQ4: 0xc865ff,
  DQ5: 0xff9009,
  DQ6: 0xff1b1b,
  DQ7: 0xfff112,
  DQ8: 0x15ff0f,
  DQ9: 0xff60f9,
  DQ100: 0xffffff,
} as const;

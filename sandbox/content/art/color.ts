import { colors, cssColor } from "@/widgets/theme/tokens";

/** 0xrrggbb as in the theme's tokens, or any SVG colour ("none", "#fff8"). */
export type Color = number | string;

/** The three shades that a recipe paints one material with. */
export interface Shades {
  light: number;
  base: number;
  dark: number;
}

export const WHITE = 0xffffff;
export const BLACK = 0x000000;

const TONES = {
  gold: { light: colors.goldLight, base: 0xe8ac3c, dark: colors.goldDark },
  silver: { light: 0xffffff, base: 0xb4c6d2, dark: 0x4f6472 },
  bronze: { light: 0xf6d2a6, base: 0xbd7c44, dark: 0x5f3417 },
  jade: { light: 0xc6f7e2, base: 0x3dba94, dark: colors.jadeDark },
  green: { light: 0xdcf9b8, base: 0x62c34a, dark: 0x1f5a22 },
  cyan: { light: 0xdcfcff, base: 0x3fd0e6, dark: 0x0f5870 },
  blue: { light: 0xcfeaff, base: 0x3f97ee, dark: 0x163c7c },
  violet: { light: 0xf0d9ff, base: 0xa862ee, dark: 0x42207c },
  pink: { light: 0xffe2f1, base: 0xf574b4, dark: 0x822553 },
  red: { light: 0xffcdb8, base: 0xe8483a, dark: colors.redDark },
  orange: { light: 0xffe6b0, base: 0xf78d26, dark: 0x83380c },
  ink: { light: 0x8fb4c2, base: colors.panelTop, dark: colors.pageBottom },
} satisfies Record<string, Shades>;

type ToneName = keyof typeof TONES;

/** A named tone, or any colour (such as `qualityColor(4)`) from which the other two shades are derived. */
export type Tone = ToneName | number;

export function shades(tone: Tone): Shades {
  if (typeof tone !== "number") return TONES[tone];
  return { light: lighten(tone, 0.72), base: tone, dark: darken(warmed(tone, 0.45), 0.58) };
}

/** Turns yellow towards gold, as it would else glare in the light and be olive in the shadow; leaves other colours. */
export function warmed(color: number, amount: number): number {
  const [red, green, blue] = [color >> 16, (color >> 8) & 0xff, color & 0xff];
  const yellow = Math.max(0, Math.min(red, green) - blue) / 0xff;
  return mix(color, red << 16, amount * yellow);
}

export function css(color: Color): string {
  return typeof color === "number" ? cssColor(color) : color;
}

export function mix(from: number, to: number, amount: number): number {
  const channel = (shift: number) => {
    const start = (from >> shift) & 0xff;
    return Math.round(start + (((to >> shift) & 0xff) - start) * amount) << shift;
  };
  return channel(16) | channel(8) | channel(0);
}

export function lighten(color: number, amount: number): number {
  return mix(color, WHITE, amount);
}

export function darken(color: number, amount: number): number {
  return mix(color, BLACK, amount);
}

/** A colour with an opacity from 0 to 1. */
export function alpha(color: number, opacity: number): string {
  return `rgba(${color >> 16},${(color >> 8) & 0xff},${color & 0xff},${opacity.toFixed(3)})`;
}

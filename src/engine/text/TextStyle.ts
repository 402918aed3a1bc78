/** A gradient across each line's letters, turned clockwise from the horizontal by `angle` radians. */
export interface SlantedGradient {
  angle: number;
  stops: readonly { offset: number; color: number }[];
}

/** A plain list of colours runs from top to bottom. */
export type TextGradient = readonly number[] | SlantedGradient;

/** Everything that decides how a character looks. */
export interface TextStyle {
  fontFamily: string;
  size: number;
  textColor: number;
  /** Top-to-bottom colour stops that fill each line in place of `textColor`. */
  gradient?: TextGradient;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  /** Crossed out, such as a former price. */
  struck: boolean;
  /** How far the outline reaches beyond the glyphs. */
  stroke: number;
  strokeColor: number;
  link?: string;
}

export interface StyledRun {
  text: string;
  style: TextStyle;
}

export const DEFAULT_TEXT_STYLE: Readonly<TextStyle> = {
  fontFamily: "Game Sans",
  size: 18,
  textColor: 0xffffff,
  bold: false,
  italic: false,
  underline: false,
  struck: false,
  stroke: 0,
  strokeColor: 0x000000,
};

export function cssFont(style: TextStyle, size = style.size): string {
  const slant = style.italic ? "italic " : "";
  const weight = style.bold ? 700 : 400;
  return `${slant}${weight} ${size}px "${style.fontFamily}", "${DEFAULT_TEXT_STYLE.fontFamily}", sans-serif`;
}

/** A colour as "#rrggbb". */
export function cssColor(color: number): string {
  return `#${(color & 0xffffff).toString(16).padStart(6, "0")}`;
}

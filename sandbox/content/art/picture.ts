import { group, type Markup, markup } from "./svg";

export type Box = readonly [left: number, top: number, width: number, height: number];

/** What a recipe yields: a drawing in design pixels. It is plain data, so the build can cache it by its hash. */
export interface Picture {
  width: number;
  height: number;
  /** SVG elements, without the enclosing `<svg>`. */
  body: string;
  /** The stretchable middle of a nine-slice picture. */
  scale9?: Box;
  /** Image pixels per design pixel when the picture is a file of its own; 2 when absent. */
  resolution?: number;
  /** Busy enough to hide a harder compression, when it is a WebP file of its own. */
  busy?: boolean;
}

export function picture(width: number, height: number, ...content: Markup[]): Picture {
  const body = markup(content);
  // Reading a character makes the engine join the thousands of pieces that the text is still in, and drop them.
  body.charCodeAt(0);
  return { width, height, body };
}

/** Makes a picture stretchable. Its borders keep their size; they are given in the order of CSS margins. */
export function nineSlice(source: Picture, top: number, right = top, bottom = top, left = right): Picture {
  return { ...source, scale9: [left, top, source.width - left - right, source.height - top - bottom] };
}

export function atResolution(source: Picture, resolution: number): Picture {
  return { ...source, resolution };
}

/** Draws one picture inside another, centred on a point. */
export function place(source: Picture, x: number, y: number, scale = 1): string {
  const transform = `translate(${x} ${y}) scale(${scale}) translate(${-source.width / 2} ${-source.height / 2})`;
  return group({ transform }, source.body);
}

/** The same drawing fitted into another size. */
export function resized(source: Picture, width: number, height = (width * source.height) / source.width): Picture {
  const scale = Math.min(width / source.width, height / source.height);
  return { ...picture(width, height, place(source, width / 2, height / 2, scale)), resolution: source.resolution };
}

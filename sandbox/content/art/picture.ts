import { group, type Markup, markup } from "./svg";

export type Box = readonly [left: number, top: number, width: number, height: number];

/** What a recipe yields: a drawing in design pixels. */
export interface Picture {
  width: number;
  height: number;
  /** SVG elements, without the enclosing `<svg>`. They are drawn when first read. */
  readonly body: string;
  /** The stretchable middle of a nine-slice picture. */
  scale9?: Box;
  /** Image pixels per design pixel when the picture is a file of its own; 2 when absent. */
  resolution?: number;
  /** Busy enough to hide a harder compression, when it is a WebP file of its own. */
  busy?: boolean;
}

/** Give the content as a function, so that it is drawn only for a file that somebody needs. */
export function picture(width: number, height: number, ...content: Markup[]): Picture {
  let body: string | undefined;
  return {
    width,
    height,
    get body() {
      if (body === undefined) {
        body = markup(content);
        // Reading a character makes the engine join the thousands of pieces that the text is still in, and drop them.
        body.charCodeAt(0);
      }
      return body;
    },
  };
}

/** Makes a picture stretchable. Its borders keep their size; they are given in the order of CSS margins. */
export function nineSlice(source: Picture, top: number, right = top, bottom = top, left = right): Picture {
  return changed(source, { scale9: [left, top, source.width - left - right, source.height - top - bottom] });
}

export function atResolution(source: Picture, resolution: number | undefined): Picture {
  return changed(source, { resolution });
}

/** A copy, without drawing the picture as a spread would. */
export function changed(source: Picture, changes: Omit<Partial<Picture>, "body">): Picture {
  const copy: Picture = Object.create(Object.prototype, Object.getOwnPropertyDescriptors(source));
  return Object.assign(copy, changes);
}

/** Draws one picture inside another, centred on a point. */
export function place(source: Picture, x: number, y: number, scale = 1): string {
  const transform = `translate(${x} ${y}) scale(${scale}) translate(${-source.width / 2} ${-source.height / 2})`;
  return group({ transform }, source.body);
}

/** The same drawing fitted into another size. */
export function resized(source: Picture, width: number, height = (width * source.height) / source.width): Picture {
  const scale = Math.min(width / source.width, height / source.height);
  const drawing = picture(width, height, () => place(source, width / 2, height / 2, scale));
  return atResolution(drawing, source.resolution);
}

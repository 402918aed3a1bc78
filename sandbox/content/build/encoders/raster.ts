import sharp, { type Sharp } from "sharp";
import type { Picture } from "../../art/picture";
import { limiter } from "../limiter";

/** RGBA pixels, row by row, with the colours not multiplied by alpha. */
export interface Raster {
  width: number;
  height: number;
  pixels: Buffer;
}

export interface Region {
  x: number;
  y: number;
  width: number;
  height: number;
}

const CHANNELS = 4;
const ALPHA = 3;

// Thousands of small pictures are drawn side by side, and would wait for each other at a cache and for shared threads.
sharp.cache(false);
sharp.concurrency(1);

const whenCoreIsFree = limiter();

export function rasterise(picture: Picture, resolution: number): Promise<Raster> {
  const width = Math.ceil(picture.width * resolution);
  const height = Math.ceil(picture.height * resolution);
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width / resolution} ${height / resolution}"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${picture.body}</svg>`;
  return whenCoreIsFree(() => toRaster(sharp(Buffer.from(svg), { unlimited: true })));
}

export function toSharp({ width, height, pixels }: Raster): Sharp {
  return sharp(pixels, { raw: { width, height, channels: CHANNELS } });
}

export async function toRaster(image: Sharp): Promise<Raster> {
  const { data, info } = await image.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, pixels: data };
}

export function blankRaster(width: number, height: number): Raster {
  return { width, height, pixels: Buffer.alloc(width * height * CHANNELS) };
}

/** Copies a region to a place in another raster. Where the region leaves its source, the edge pixels repeat. */
export function copyRegion(source: Raster, region: Region, target: Raster, left = 0, top = 0): Raster {
  const clamp = (value: number, size: number) => Math.max(0, Math.min(size - 1, value));
  const [from, to] = [wholePixels(source), wholePixels(target)];
  for (let y = 0; y < region.height; y++) {
    const sourceRow = clamp(region.y + y, source.height) * source.width;
    const targetRow = (top + y) * target.width + left;
    for (let x = 0; x < region.width; x++) to[targetRow + x] = from[sourceRow + clamp(region.x + x, source.width)] ?? 0;
  }
  return target;
}

function wholePixels({ pixels }: Raster): Uint32Array {
  return new Uint32Array(pixels.buffer, pixels.byteOffset, pixels.length / CHANNELS);
}

/** The smallest region outside which everything is transparent; one pixel for an empty raster. */
export function visibleRegion({ width, height, pixels }: Raster): Region {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    const alphaOfRow = y * width * CHANNELS + ALPHA;
    let [first, last] = [0, width - 1];
    while (first < width && pixels[alphaOfRow + first * CHANNELS] === 0) first++;
    if (first === width) continue;
    while (pixels[alphaOfRow + last * CHANNELS] === 0) last--;
    left = Math.min(left, first);
    right = Math.max(right, last);
    top = Math.min(top, y);
    bottom = y;
  }
  if (right < 0) return { x: 0, y: 0, width: 1, height: 1 };
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

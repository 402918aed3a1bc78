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
  for (let y = 0; y < region.height; y++) {
    const sourceRow = clamp(region.y + y, source.height) * source.width;
    for (let x = 0; x < region.width; x++) {
      const pixel = source.pixels.readUInt32LE((sourceRow + clamp(region.x + x, source.width)) * CHANNELS);
      target.pixels.writeUInt32LE(pixel, ((top + y) * target.width + left + x) * CHANNELS);
    }
  }
  return target;
}

/** The smallest region outside which everything is transparent; one pixel for an empty raster. */
export function visibleRegion({ width, height, pixels }: Raster): Region {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * CHANNELS + ALPHA] === 0) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = y;
    }
  }
  if (right < 0) return { x: 0, y: 0, width: 1, height: 1 };
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

import type { WebpOptions } from "sharp";
import { encodeEtc1 } from "./encodeEtc1";
import { type Raster, toSharp } from "./raster";

/** Larger pictures are encoded in half the time, for 5 % more bytes. */
const LARGE_PIXELS = 1_500_000;

function lossyWebp(raster: Raster, options: WebpOptions): Promise<Buffer> {
  const effort = raster.width * raster.height > LARGE_PIXELS ? 2 : 4;
  return toSharp(raster)
    .webp({ ...options, effort, smartSubsample: true })
    .toBuffer();
}

const ENCODERS = {
  png: (raster) => toSharp(raster).png({ palette: true, effort: 4, dither: 0.6 }).toBuffer(),
  jpg: (raster) => toSharp(raster).flatten().jpeg({ quality: 78, mozjpeg: true }).toBuffer(),
  /** The filter against blocks is worth eight points of quality. */
  webp: (raster) => lossyWebp(raster, { quality: 70, alphaQuality: 72, smartDeblock: true }),
  /** For foliage and the like, whose ragged alpha would otherwise be most of the file. */
  busyWebp: (raster) => lossyWebp(raster, { quality: 62, alphaQuality: 60 }),
  /** For nine-slice pictures, where stretching would turn the slightest flaw into a streak. */
  exactWebp: (raster) => toSharp(raster).webp({ nearLossless: true, quality: 60, effort: 3 }).toBuffer(),
  /** Lossless and quick, for intermediate results in the cache. */
  draft: (raster) => toSharp(raster).png({ compressionLevel: 2 }).toBuffer(),
  ktx: (raster) => encodeEtc1(raster, "color"),
  ktxAlpha: (raster) => encodeEtc1(raster, "alpha"),
} satisfies Record<string, (raster: Raster) => Promise<Buffer>>;

export type ImageFormat = keyof typeof ENCODERS;

export function encodeImage(raster: Raster, format: ImageFormat): Promise<Buffer> {
  return ENCODERS[format](raster);
}

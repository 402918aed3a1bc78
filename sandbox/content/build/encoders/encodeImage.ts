import { encodeEtc1 } from "./encodeEtc1";
import { type Raster, toSharp } from "./raster";

const ENCODERS = {
  png: (raster) => toSharp(raster).png({ palette: true, effort: 4, dither: 0.6 }).toBuffer(),
  jpg: (raster) => toSharp(raster).flatten().jpeg({ quality: 84, mozjpeg: true }).toBuffer(),
  webp: (raster) => toSharp(raster).webp({ quality: 86, alphaQuality: 95, smartSubsample: true }).toBuffer(),
  /** For foliage and the like, whose ragged alpha would otherwise be most of the file. */
  busyWebp: (raster) => toSharp(raster).webp({ quality: 70, alphaQuality: 70, smartSubsample: true }).toBuffer(),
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

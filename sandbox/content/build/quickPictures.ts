import { encodeImage, type ImageFormat } from "./encoders/encodeImage";
import { type Raster, toSharp } from "./encoders/raster";

/** Packing well takes most of the time. Tests look at few pictures, and do with these. */
export const quickPictures = { areWanted: false };

const quickWebp = (raster: Raster) => toSharp(raster).webp({ quality: 80, effort: 0 }).toBuffer();

const QUICK_ENCODERS: Partial<Record<ImageFormat, (raster: Raster) => Promise<Buffer>>> = {
  png: (raster) => toSharp(raster).png({ compressionLevel: 1 }).toBuffer(),
  webp: quickWebp,
  busyWebp: quickWebp,
  exactWebp: quickWebp,
};

/** The encoder, and the name by which the cache tells its pictures from those of others. */
export function encoderOf(format: ImageFormat): { name: string; encode(raster: Raster): Promise<Buffer> } {
  const quick = quickPictures.areWanted ? QUICK_ENCODERS[format] : undefined;
  if (quick) return { name: `quick ${format}`, encode: quick };
  return { name: format, encode: (raster) => encodeImage(raster, format) };
}

import { encodeImage, type ImageFormat } from "./encoders/encodeImage";
import { type Raster, toSharp } from "./encoders/raster";
import { flatEtc1 } from "./flatEtc1";
import type { PlannedPicture } from "./PlannedContent";

/** Packing well takes most of the time. Tests look at few pictures, and do with these. */
export const quickPictures = { areWanted: false };

/** A quarter of the pixels. The game measures in design pixels, whatever a file's resolution. */
const QUICK_SHRINK = 2;

/** How many times fewer pixels a side are drawn than players get. */
export const shrinkOfPictures = (): number => (quickPictures.areWanted ? QUICK_SHRINK : 1);

/** Half of the largest texture. An animation with no more pixels fits into it for sure. */
const SURELY_FITTING_PIXELS = 4096 ** 2 / 2;

/**
 * To draw an animation's every frame takes half of a build, so for tests the first stands for all. Frames of several sizes
 * are drawn nevertheless, and so are those that might not fit into a texture, which only packing them tells.
 */
export function framesToDraw(
  frames: Record<string, PlannedPicture>,
  resolution: number,
): Record<string, PlannedPicture> {
  const all = Object.values(frames);
  const [first] = all;
  if (!quickPictures.areWanted || !first) return frames;
  const { width, height } = first;
  const pixels = new Set(all.map(({ version }) => version)).size * width * height * resolution ** 2;
  const areOfOneSize = all.every((frame) => frame.width === width && frame.height === height);
  if (!areOfOneSize || pixels > SURELY_FITTING_PIXELS) return frames;
  // Each is written down all the same, which finds the faults of its recipe.
  const standInFor = (frame: PlannedPicture): PlannedPicture => ({
    ...first,
    drawingHash: () => frame.drawingHash().then(first.drawingHash),
  });
  return Object.fromEntries(Object.entries(frames).map(([name, frame]) => [name, standInFor(frame)]));
}

type Encode = (raster: Raster) => Promise<Buffer>;

/** Fewer steps of alpha halve the work. */
const quickWebp: Encode = (raster) => toSharp(raster).webp({ quality: 80, alphaQuality: 50, effort: 0 }).toBuffer();

const QUICK_ENCODERS: Partial<Record<ImageFormat, Encode>> = {
  png: (raster) => toSharp(raster).png({ compressionLevel: 1 }).toBuffer(),
  jpg: (raster) => toSharp(raster).flatten().jpeg().toBuffer(),
  webp: quickWebp,
  busyWebp: quickWebp,
  exactWebp: quickWebp,
};

function quickEncoder(format: ImageFormat, isOpaque: boolean): Encode | undefined {
  // Only phones ask for the compressed tiles of maps, which are all that is opaque.
  return format === "ktx" && isOpaque ? flatEtc1 : QUICK_ENCODERS[format];
}

/** The encoder, and the name by which the cache tells its pictures from those of others. */
export function encoderOf(format: ImageFormat, isOpaque = false): { name: string; encode: Encode } {
  const quick = quickPictures.areWanted ? quickEncoder(format, isOpaque) : undefined;
  if (quick) return { name: `quick ${format}`, encode: quick };
  return { name: format, encode: (raster) => encodeImage(raster, format) };
}

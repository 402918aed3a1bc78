import { clamp } from "../../math";
import type { CompressedImage } from "../../render/compressedTextures";

const GL_ETC2_RGBA = 0x9278;
const BLOCK_BYTES = 8;
const BLOCK_PIXELS = 16;

/** The small and the large brightness step of each ETC1 table. */
const ETC1_SMALL_STEPS = [2, 5, 9, 13, 18, 24, 33, 47];
const ETC1_LARGE_STEPS = [8, 17, 29, 42, 60, 80, 106, 183];

/** The most evenly spaced of the alpha tables, and its number. */
const ALPHA_STEPS = [-2, -5, -7, -10, 1, 4, 6, 9];
const ALPHA_TABLE = 11;
const LOWEST_ALPHA_STEP = -10;
const ALPHA_SPAN = 19;

/**
 * ETC1 has no alpha, so that comes as a second, grey texture. An ETC1 block is also a valid ETC2 colour block: putting
 * an ETC2 alpha block before each gives one texture that stays compressed on the GPU and needs no shader of its own.
 */
export function joinEtc1Alpha(color: CompressedImage, alpha: CompressedImage): CompressedImage {
  if (color.width !== alpha.width || color.height !== alpha.height) {
    throw new Error("A texture and its alpha differ in size");
  }
  const blocks = new Uint8Array(color.blocks.length * 2);
  const output = new DataView(blocks.buffer);
  const colors = viewOf(color.blocks);
  const greys = viewOf(alpha.blocks);
  const levels = new Uint8ClampedArray(BLOCK_PIXELS);

  for (let offset = 0; offset < color.blocks.length; offset += BLOCK_BYTES) {
    decodeRed(greys.getUint32(offset), greys.getUint32(offset + 4), levels);
    encodeAlpha(levels, output, offset * 2);
    output.setUint32(offset * 2 + BLOCK_BYTES, colors.getUint32(offset));
    output.setUint32(offset * 2 + BLOCK_BYTES + 4, colors.getUint32(offset + 4));
  }
  return { ...color, glFormat: GL_ETC2_RGBA, blocks };
}

function viewOf(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
}

/** Decodes the red channel of an ETC1 block. Both formats number their pixels column by column. */
function decodeRed(header: number, selectors: number, levels: Uint8ClampedArray): void {
  const isFlipped = (header & 1) !== 0;
  for (let pixel = 0; pixel < BLOCK_PIXELS; pixel++) {
    const isSecondHalf = (pixel & (isFlipped ? 2 : 8)) !== 0;
    const table = (header >>> (isSecondHalf ? 2 : 5)) & 7;
    const step = ((selectors >>> pixel) & 1 ? ETC1_LARGE_STEPS : ETC1_SMALL_STEPS)[table] ?? 0;
    const isNegative = (selectors >>> (pixel + BLOCK_PIXELS)) & 1;
    levels[pixel] = baseRed(header, isSecondHalf) + (isNegative ? -step : step);
  }
}

/** A half block's base is four bits of its own, or five bits to which the second half adds a signed three. */
function baseRed(header: number, isSecondHalf: boolean): number {
  const isDifferential = (header & 2) !== 0;
  if (!isDifferential) return ((header >>> (isSecondHalf ? 24 : 28)) & 15) * 17;
  const red = (header >>> 27) + (isSecondHalf ? (header << 5) >> 29 : 0);
  return (red << 3) | (red >>> 2);
}

/** An alpha block is a base, a multiplier, a table, and three bits a pixel that pick one of the table's steps. */
function encodeAlpha(levels: Uint8ClampedArray, output: DataView, offset: number): void {
  let lowest = 255;
  let highest = 0;
  for (const level of levels) {
    lowest = Math.min(lowest, level);
    highest = Math.max(highest, level);
  }
  const multiplier = Math.ceil((highest - lowest) / ALPHA_SPAN);
  const base = Math.min(255, lowest - LOWEST_ALPHA_STEP * multiplier);
  output.setUint8(offset, base);
  output.setUint8(offset + 1, (multiplier << 4) | ALPHA_TABLE);
  if (multiplier === 0) return;

  let pending = 0;
  let pendingBits = 0;
  let next = offset + 2;
  for (const level of levels) {
    pending = (pending << 3) | nearestStep(level, base, multiplier);
    pendingBits += 3;
    if (pendingBits < 8) continue;
    pendingBits -= 8;
    output.setUint8(next++, pending >>> pendingBits);
  }
}

function nearestStep(level: number, base: number, multiplier: number): number {
  let nearest = 0;
  let smallestError = Number.POSITIVE_INFINITY;
  ALPHA_STEPS.forEach((step, index) => {
    const error = Math.abs(clamp(base + step * multiplier, 0, 255) - level);
    if (error >= smallestError) return;
    smallestError = error;
    nearest = index;
  });
  return nearest;
}

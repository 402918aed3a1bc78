/**
 * Recognises PNG, WebP and JPEG by signature and takes the sides from fixed header offsets, or for
 * JPEG by walking its segments, so the start of a file can be enough.
 */
export type Size = [width: number, height: number];

const JPEG_START_OF_FRAME = new Set([0xc0, 0xc1, 0xc2]);
const WEBP_SIZE_BITS = 0x3fff;

/** Reads a picture's size from its first bytes, without decoding it. An unknown format gives nothing. */
export function pictureSize(file: Uint8Array): Size | undefined {
  const data = new DataView(file.buffer, file.byteOffset, file.byteLength);
  // The fixed offsets read below reach no further than byte 29, so this keeps them all in range.
  if (data.byteLength < 32) return undefined;
  if (textAt(file, 1, 3) === "PNG") return [data.getUint32(16), data.getUint32(20)];
  if (textAt(file, 8, 4) === "WEBP") return webpSize(data, textAt(file, 12, 4));
  return data.getUint16(0) === 0xffd8 ? jpegSize(data) : undefined;
}

function webpSize(data: DataView, kind: string): Size | undefined {
  if (kind === "VP8 ") return [data.getUint16(26, true) & WEBP_SIZE_BITS, data.getUint16(28, true) & WEBP_SIZE_BITS];
  if (kind === "VP8L") {
    const bits = data.getUint32(21, true);
    // Each side is 14 bits, stored less one: 799 means 800.
    return [(bits & WEBP_SIZE_BITS) + 1, ((bits >>> 14) & WEBP_SIZE_BITS) + 1];
  }
  // The extended form has three bytes for each side.
  if (kind === "VP8X") return [(data.getUint32(23, true) >>> 8) + 1, (data.getUint32(26, true) >>> 8) + 1];
  return undefined;
}

function jpegSize(data: DataView): Size | undefined {
  // A segment's length counts itself but not its marker: length 16 moves `at` from 2 to 20.
  for (let at = 2; at + 9 <= data.byteLength; at += 2 + data.getUint16(at + 2)) {
    // The height comes before the width here.
    if (JPEG_START_OF_FRAME.has(data.getUint8(at + 1))) return [data.getUint16(at + 7), data.getUint16(at + 5)];
  }
  return undefined;
}

const textAt = (file: Uint8Array, at: number, length: number) => String.fromCharCode(...file.subarray(at, at + length));

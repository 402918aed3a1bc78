/*
 * Builds small KTX files in memory, word by word, and checks that `parseKtx` finds the blocks in
 * either byte order and throws on unusable input.
 */
import { expect, it } from "vitest";
import { parseKtx } from "./parseKtx";

const GL_PVRTC_RGB_4BPP = 0x8c00;
const GL_RGB = 0x1907;
const GL_UNSIGNED_BYTE = 0x1401;
const IDENTIFIER = [0xab, ...new TextEncoder().encode("KTX 11"), 0xbb, 0x0d, 0x0a, 0x1a, 0x0a];
const BLOCKS = Array.from({ length: 64 }, (_, index) => index);

/** A PVRTC texture of 16 × 8, with eight bytes of metadata before its only level. */
function ktxFile({ littleEndian = true, glType = 0 } = {}): ArrayBuffer {
  const header = [0x04030201, glType, 1, 0, GL_PVRTC_RGB_4BPP, GL_RGB, 16, 8, 0, 0, 1, 1, 8];
  // The 4 and 0 are the eight metadata bytes that the header's last word announces; the level's
  // size, 64, follows. A parser that ignored the metadata would take 4 for that size.
  const words = [...header, 4, 0, BLOCKS.length];
  const bytes = new Uint8Array([...IDENTIFIER, ...new Uint8Array(words.length * 4), ...BLOCKS]);
  const view = new DataView(bytes.buffer, IDENTIFIER.length);
  for (const [index, word] of words.entries()) view.setUint32(index * 4, word, littleEndian);
  return bytes.buffer;
}

it.each([true, false])("reads a PVRTC texture past its metadata (little-endian: %s)", (littleEndian) => {
  const { blocks, ...image } = parseKtx(ktxFile({ littleEndian }));
  expect(image).toEqual({ glFormat: GL_PVRTC_RGB_4BPP, width: 16, height: 8 });
  expect([...blocks]).toEqual(BLOCKS);
});

// The first is all zeros and lacks the identifier; the last holds 63 of the 64 block bytes it
// declares.
it.each([
  ["of another kind", new ArrayBuffer(200)],
  ["that is not compressed", ktxFile({ glType: GL_UNSIGNED_BYTE })],
  ["that is cut short", ktxFile().slice(0, -1)],
])("refuses a file %s", (_what, bytes) => {
  expect(() => parseKtx(bytes)).toThrow();
});

/*
 * Validates a KTX header and returns the format, size and blocks of the first mip level, as a view
 * on the given buffer and not a copy.
 */
import type { CompressedImage } from "../../render/compressedTextures";

const IDENTIFIER = [0xab, 0x4b, 0x54, 0x58, 0x20, 0x31, 0x31, 0xbb, 0x0d, 0x0a, 0x1a, 0x0a];
const HEADER_BYTES = 64;
const ENDIANNESS_MARK = 0x04030201;
const Offset = { endianness: 12, glType: 16, glInternalFormat: 28, width: 36, height: 40, metadataBytes: 60 } as const;

/** Reads a KTX 1 container that holds a compressed texture. */
export function parseKtx(bytes: ArrayBuffer): CompressedImage {
  const view = new DataView(bytes);
  if (bytes.byteLength < HEADER_BYTES || IDENTIFIER.some((byte, index) => view.getUint8(index) !== byte)) {
    throw new Error("Not a KTX file");
  }
  // The mark gives 0x04030201 only when read in the byte order it was written in, so this one read
  // settles the order for all later words.
  const isLittleEndian = view.getUint32(Offset.endianness, true) === ENDIANNESS_MARK;
  const word = (offset: number) => view.getUint32(offset, isLittleEndian);
  if (word(Offset.glType) !== 0) throw new Error("The KTX file is not compressed");

  // A level opens with its own byte length: with 32 bytes of metadata the length is at 96 and the
  // blocks begin at 100.
  const level = HEADER_BYTES + word(Offset.metadataBytes);
  return {
    glFormat: word(Offset.glInternalFormat),
    width: word(Offset.width),
    height: word(Offset.height),
    blocks: new Uint8Array(bytes, level + Uint32Array.BYTES_PER_ELEMENT, word(level)),
  };
}

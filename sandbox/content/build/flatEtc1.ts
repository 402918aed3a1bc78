import { type Raster, toSharp } from "./encoders/raster";

/** The sides of a block in pixels. */
const BLOCK = 4;
const BLOCK_BYTES = 8;
const ETC1_RGB8 = 0x8d64;
const RGB = 0x1907;
const KTX_MARK = Buffer.from("\xabKTX 11\xbb\r\n\x1a\n", "latin1");
/** Colours have five bits. */
const FIVE_BITS = 0xf8;
/** The second half of the block has the colour of the first. */
const SAME_COLOUR = 2;

/** An ETC1 picture in squares of one colour each, in a hundredth of the time that a good one takes. */
export async function flatEtc1(raster: Raster): Promise<Buffer> {
  const [width, height] = [raster.width, raster.height].map((side) => Math.ceil(side / BLOCK));
  const squares = toSharp(raster).removeAlpha().resize(width, height, { fit: "fill", kernel: "nearest" });
  const colours = await squares.raw().toBuffer();
  const blocks = Buffer.alloc((colours.length / 3) * BLOCK_BYTES);
  for (let pixel = 0; pixel * 3 < colours.length; pixel++) {
    for (let channel = 0; channel < 3; channel++) {
      blocks[pixel * BLOCK_BYTES + channel] = (colours[pixel * 3 + channel] ?? 0) & FIVE_BITS;
    }
    blocks[pixel * BLOCK_BYTES + 3] = SAME_COLOUR;
  }
  const header = [0x04030201, 0, 1, 0, ETC1_RGB8, RGB, raster.width, raster.height, 0, 0, 1, 1, 0, blocks.length];
  return Buffer.concat([KTX_MARK, Buffer.from(Uint32Array.from(header).buffer), blocks]);
}

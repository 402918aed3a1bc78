/** 250 steps to the height of a line: half a step is a tenth of a pixel in a phone's texts, and a quarter fewer bytes. */
const FACTOR = 4;

/** Where each table holds lengths of two bytes. */
const LENGTHS: Readonly<Record<string, readonly number[]>> = {
  head: [18, 36, 38, 40, 42],
  hhea: [4, 6, 8, 10, 12, 14, 16],
  "OS/2": [2, 10, 12, 14, 16, 18, 20, 22, 24, 26, 28, 68, 70, 72, 74, 76, 86, 88],
  post: [8, 10],
};
const BOUNDS = [2, 4, 6, 8];
const REPEATED = 8;
/** For each axis: the point's distance from the last takes one byte; it is positive, or without the former, nothing. */
const AXES = [
  { short: 2, same: 16 },
  { short: 4, same: 32 },
] as const;

const coarse = (length: number) => Math.round(length / FACTOR);

/** Draws a TrueType font without kerning on a coarser grid, in place. Its checksums must be made anew. */
export function coarsenFont(font: Buffer): void {
  const tables = tablesOf(font);
  const table = (tag: string) => {
    const found = tables.get(tag);
    if (!found) throw new Error(`the font has no table "${tag}"`);
    return found;
  };
  for (const [tag, offsets] of Object.entries(LENGTHS)) shrink(table(tag), offsets);
  const widths = table("hmtx");
  for (let at = 0; at < widths.length; at += 2) shrink(widths, [at]);

  const [glyphs, places] = [table("glyf"), table("loca")];
  const hasLongPlaces = table("head").readInt16BE(50) === 1;
  const placeOf = (glyph: number) =>
    hasLongPlaces ? places.readUInt32BE(4 * glyph) : 2 * places.readUInt16BE(2 * glyph);
  for (let glyph = 0; glyph < table("maxp").readUInt16BE(4); glyph++) {
    const [start, end] = [placeOf(glyph), placeOf(glyph + 1)];
    if (end > start) coarsenGlyph(glyphs.subarray(start, end));
  }
}

function tablesOf(font: Buffer): Map<string, Buffer> {
  const tables = new Map<string, Buffer>();
  for (let index = 0; index < font.readUInt16BE(4); index++) {
    const entry = 12 + 16 * index;
    const start = font.readUInt32BE(entry + 8);
    const tag = font.toString("latin1", entry, entry + 4);
    tables.set(tag, font.subarray(start, start + font.readUInt32BE(entry + 12)));
  }
  return tables;
}

function shrink(bytes: Buffer, offsets: readonly number[]): void {
  for (const at of offsets) bytes.writeInt16BE(coarse(bytes.readInt16BE(at)), at);
}

/** Points are stored by their distance from the last, and a smaller distance fits wherever the larger one did. */
function coarsenGlyph(glyph: Buffer): void {
  const contours = glyph.readInt16BE(0);
  if (contours < 0) throw new Error("a glyph made of others is not supported");
  shrink(glyph, BOUNDS);
  const ends = 10;
  const points = contours === 0 ? 0 : glyph.readUInt16BE(ends + 2 * (contours - 1)) + 1;
  const instructions = ends + 2 * contours;
  let at = instructions + 2 + glyph.readUInt16BE(instructions);

  const flags: number[] = [];
  while (flags.length < points) {
    const flag = glyph.readUInt8(at++);
    const times = flag & REPEATED ? 1 + glyph.readUInt8(at++) : 1;
    for (let count = 0; count < times; count++) flags.push(flag);
  }
  for (const { short, same } of AXES) {
    let place = 0;
    for (const flag of flags) {
      const before = coarse(place);
      if (flag & short) {
        const distance = glyph.readUInt8(at);
        place += flag & same ? distance : -distance;
        glyph.writeUInt8(Math.abs(coarse(place) - before), at++);
      } else if (!(flag & same)) {
        place += glyph.readInt16BE(at);
        glyph.writeInt16BE(coarse(place) - before, at);
        at += 2;
      }
    }
  }
}

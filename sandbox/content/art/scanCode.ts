/** Codes that a phone's camera reads: always the third size of a QR code, with the strongest correction of errors. */
import { times } from "./svg";

export const CODE_SIDE = 29;
/**
 * The 26 data bytes hold 208 bits; mode and length take 12, which leaves room for 24 whole bytes,
 * or eight characters of three bytes each.
 */
const MOST_BYTES = 24;
const BLOCKS = 2;
const DATA_BYTES = 13;
const CORRECTION_BYTES = 22;
const PADDING = [0xec, 0x11];
const TEXT_MODE = 0b0100;
const STRONGEST = 0b10;
/** By which scanners find the code, and set it straight. */
const FINDERS = [
  [3, 3],
  [CODE_SIDE - 4, 3],
  [3, CODE_SIDE - 4],
] as const;
const ALIGNMENT = CODE_SIDE - 7;

/**
 * `undefined` marks a square that is still free for data; `true` is dark and `false` pale.
 */
type Grid = (boolean | undefined)[][];

const bitsOf = (value: number, count: number): number[] => times(count, (index) => (value >> (count - 1 - index)) & 1);

/** In the field of 256 elements that the correction reckons in. */
function multiply(first: number, second: number): number {
  // Takes the bits of `second` from the highest: doubles the sum, folds an overflow past 255 back
  // with 0x11d, then adds `first` if the bit is set. So 0x80 times 2 is 0x100 ^ 0x11d = 0x1d.
  return bitsOf(second, 8).reduce((sum, bit) => (sum << 1) ^ ((sum >> 7) * 0x11d) ^ (bit * first), 0);
}

/**
 * The product of (x + root) over 22 successive powers of 2, highest place first. Its leading 1
 * falls off the front and is implied from then on.
 */
function divisor(): number[] {
  const factors = [...times(CORRECTION_BYTES - 1, () => 0), 1];
  let root = 1;
  for (let round = 0; round < CORRECTION_BYTES; round++) {
    // Ascending order matters, as `place + 1` must still hold its value from the round before.
    for (const place of factors.keys())
      factors[place] = multiply(factors[place] ?? 0, root) ^ (factors[place + 1] ?? 0);
    root = multiply(root, 2);
  }
  return factors;
}

/**
 * The remainder of a long division: each byte shifts the rest by one place and cancels the lead
 * with a multiple of the divisor.
 */
function correctionOf(data: readonly number[]): number[] {
  const factors = divisor();
  return data.reduce<number[]>(
    (rest, byte) => {
      const lead = byte ^ (rest[0] ?? 0);
      return factors.map((factor, place) => (rest[place + 1] ?? 0) ^ multiply(factor, lead));
    },
    times(CORRECTION_BYTES, () => 0),
  );
}

function codewords(text: string): number[] {
  const bytes = [...new TextEncoder().encode(text)];
  if (bytes.length > MOST_BYTES) throw new Error(`"${text}" is too long for a code`);
  const bits = [...bitsOf(TEXT_MODE, 4), ...bitsOf(bytes.length, 8), ...bytes.flatMap((byte) => bitsOf(byte, 8))];
  // Missing bits count as 0: three bytes of text make 36 bits, and the fifth byte is filled up
  // with four zeros.
  const used = times(bytes.length + 2, (index) => times(8, (bit) => bits[index * 8 + bit] ?? 0)).map((byte) =>
    byte.reduce((value, bit) => value * 2 + bit, 0),
  );
  const data = times(BLOCKS * DATA_BYTES, (index) => used[index] ?? PADDING[(index - used.length) % 2] ?? 0);
  const blocks = times(BLOCKS, (block) => data.slice(block * DATA_BYTES, (block + 1) * DATA_BYTES));
  // Takes a byte from each block in turn, so data bytes leave in the order 0, 13, 1, 14 and so on.
  const woven = (rows: number[][]) => (rows[0] ?? []).flatMap((_, place) => rows.map((row) => row[place] ?? 0));
  return [...woven(blocks), ...woven(blocks.map(correctionOf))];
}

/** All that is the same in every code. */
function frame(): Grid {
  const grid: Grid = times(CODE_SIDE, (row) =>
    times(CODE_SIDE, (column) => (row === 6 || column === 6 ? (row + column) % 2 === 0 : undefined)),
  );
  const set = (column: number, row: number, isDark: boolean) => {
    const line = grid[row];
    if (line && column >= 0 && column < CODE_SIDE) line[column] = isDark;
  };
  const rings = (x: number, y: number, reach: number, pale: readonly number[]) => {
    for (let down = -reach; down <= reach; down++)
      for (let across = -reach; across <= reach; across++)
        set(x + across, y + down, !pale.includes(Math.max(Math.abs(across), Math.abs(down))));
  };
  for (const [x, y] of FINDERS) rings(x, y, 4, [2, 4]);
  rings(ALIGNMENT, ALIGNMENT, 2, [1]);

  const format = STRONGEST << 3;
  // The remainder after division by 0x537: a format of 16 gives 0x29b, and the masked bits below
  // become 0x1689.
  const check = times(10, () => 0).reduce((rest) => (rest << 1) ^ ((rest >> 9) * 0x537), format);
  const bits = bitsOf(((format << 10) | check) ^ 0x5412, 15).reverse();
  for (const [index, bit] of bits.entries()) {
    const isDark = bit === 1;
    const place = index < 6 ? index : index + 1;
    if (index < 8) set(8, place, isDark);
    else set(index === 8 ? 7 : 14 - index, 8, isDark);
    if (index < 8) set(CODE_SIDE - 1 - index, 8, isDark);
    else set(8, CODE_SIDE - 15 + index, isDark);
  }
  set(8, CODE_SIDE - 8, true);
  return grid;
}

/** The dark squares of a code for up to eight characters, row by row. */
export function scanCode(text: string): boolean[][] {
  const bits = codewords(text).flatMap((byte) => bitsOf(byte, 8));
  const grid = frame();
  const code = grid.map((line) => line.map((isDark) => isDark ?? false));
  let next = 0;
  // In pairs of columns from the right, up and down in turn; the column of the ruler is left out.
  for (let pair = 0; pair < (CODE_SIDE - 1) / 2; pair++) {
    const right = CODE_SIDE - 1 - 2 * pair;
    for (let step = 0; step < CODE_SIDE; step++) {
      const row = pair % 2 ? step : CODE_SIDE - 1 - step;
      for (const place of [right, right - 1]) {
        const column = right > 6 ? place : place - 1;
        const line = code[row];
        if (!line || grid[row]?.[column] !== undefined) continue;
        // Flips squares whose row and column have an even sum, the mask that the format bits
        // announce. The 560 bits run out before the free squares do, and the rest count as 0.
        line[column] = (bits[next++] === 1) !== ((row + column) % 2 === 0);
      }
    }
  }
  return code;
}

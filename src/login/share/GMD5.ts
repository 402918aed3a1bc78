/**
 * Computes the MD5 digest of a text as 32 lowercase hex digits. The text is encoded as UTF-8 and
 * padded to whole 64-byte blocks, which are then folded one after another into a state of four
 * 32-bit words. Each block starts from the state that the previous one left, so the blocks must be
 * taken in order.
 */
const BLOCK_BYTES = 64;
const LENGTH_BYTES = 8;
const END_MARK = 0x80;
const STEPS_PER_ROUND = 16;

type State = [a: number, b: number, c: number, d: number];

interface Round {
  mix(b: number, c: number, d: number): number;
  /** Which word of the block a step reads. */
  word(step: number): number;
  shifts: readonly number[];
}

const ROUNDS: readonly Round[] = [
  { mix: (b, c, d) => (b & c) | (~b & d), word: (step) => step, shifts: [7, 12, 17, 22] },
  { mix: (b, c, d) => (d & b) | (~d & c), word: (step) => 5 * step + 1, shifts: [5, 9, 14, 20] },
  { mix: (b, c, d) => b ^ c ^ d, word: (step) => 3 * step + 5, shifts: [4, 11, 16, 23] },
  { mix: (b, c, d) => c ^ (b | ~d), word: (step) => 7 * step, shifts: [6, 10, 15, 21] },
];

/**
 * The mark and the length always need 9 bytes more: a message of 55 bytes fills one block exactly,
 * while 56 bytes take two.
 */
function padded(text: string): DataView {
  const message = new TextEncoder().encode(text);
  const bytes = new Uint8Array(Math.ceil((message.length + 1 + LENGTH_BYTES) / BLOCK_BYTES) * BLOCK_BYTES);
  bytes.set(message);
  bytes[message.length] = END_MARK;
  const view = new DataView(bytes.buffer);
  // The length is counted in bits, low byte first.
  view.setBigUint64(bytes.length - LENGTH_BYTES, BigInt(message.length * 8), true);
  return view;
}

function digestBlock(state: State, data: DataView, offset: number): State {
  let [a, b, c, d] = state;
  let step = 0;
  for (const { mix, word, shifts } of ROUNDS) {
    for (let pass = 0; pass < STEPS_PER_ROUND / shifts.length; pass++) {
      for (const shift of shifts) {
        const sine = Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32);
        // The sum may exceed 32 bits but stays an exact double; the shifts below reduce it to its
        // low 32 bits.
        const sum = a + mix(b, c, d) + sine + data.getInt32(offset + 4 * (word(step) % STEPS_PER_ROUND), true);
        [a, b, c, d] = [d, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0, b, c];
        step++;
      }
    }
  }
  return [(state[0] + a) | 0, (state[1] + b) | 0, (state[2] + c) | 0, (state[3] + d) | 0];
}

/** The MD5 digest (RFC 1321), which browsers do not offer. It is good for checksums and for nothing secret. */
export const GMD5 = {
  hex(text: string): string {
    const data = padded(text);
    let state: State = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
    for (let offset = 0; offset < data.byteLength; offset += BLOCK_BYTES) state = digestBlock(state, data, offset);
    // Each word gives its lowest byte first, so 0x67452301 would print as 01234567.
    const bytes = state.flatMap((word) => [0, 8, 16, 24].map((shift) => (word >>> shift) & 0xff));
    return bytes.map((byte) => byte.toString(16).padStart(2, "0")).join("");
  },
};

const UINT32_RANGE = 2 ** 32;

/** A seedable source of chance (the Mulberry32 generator). */
export class Random {
  #state: number;

  constructor(seed = Math.random() * UINT32_RANGE) {
    this.#state = seed >>> 0;
  }

  /** Restarts the sequence: the same seed gives the same numbers. */
  seed(seed: number): void {
    this.#state = seed >>> 0;
  }

  /** From 0 up to, but not including, 1. */
  next(): number {
    this.#state = (this.#state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), this.#state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / UINT32_RANGE;
  }

  /** From `min` up to, but not including, `max`. */
  between(min: number, max: number): number {
    return min + this.next() * (max - min);
  }

  /** A whole number from `min` to `max`, both included. */
  int(min: number, max: number): number {
    return Math.floor(this.between(min, max + 1));
  }

  pick<Item>(items: readonly [Item, ...Item[]]): Item;
  pick<Item>(items: readonly Item[]): Item | undefined;
  pick<Item>(items: readonly Item[]): Item | undefined {
    return items[this.int(0, items.length - 1)];
  }
}

/** The one source behind all chance in the client. */
export const random = /* @__PURE__ */ new Random();

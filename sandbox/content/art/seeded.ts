import { createHash } from "node:crypto";

/** A repeatable stream of numbers from 0 up to 1. Recipes scatter with it, so every build draws the same. */
export function seeded(seed: number | string): () => number {
  let state = createHash("md5").update(String(seed)).digest().readUInt32LE();
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}

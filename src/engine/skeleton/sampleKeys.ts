import type { Curve, Key } from "./format";

const CURVES: Record<Curve, (progress: number) => number> = {
  linear: (progress) => progress,
  in: (progress) => progress * progress,
  out: (progress) => progress * (2 - progress),
  inOut: (progress) => (1 - Math.cos(progress * Math.PI)) / 2,
  step: () => 0,
};

/** The value of a track at a time. It holds before the first key and after the last; `rest` stands in for no track. */
export function sampleKeys(keys: readonly Key[] | undefined, time: number, rest: number): number {
  if (!keys) return rest;
  let previous: Key | undefined;
  for (const key of keys) {
    if (key[0] > time) return previous ? between(previous, key, time) : key[1];
    previous = key;
  }
  return previous?.[1] ?? rest;
}

function between([start, from, curve = "linear"]: Key, [end, to]: Key, time: number): number {
  return from + (to - from) * CURVES[curve]((time - start) / (end - start));
}

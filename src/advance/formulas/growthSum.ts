/** The sequence that starts at `a` and grows by x → q·x + b. `q` must differ from 1. */
export interface Growth {
  a: number;
  q: number;
  b: number;
}

/** The sum of the sequence's first terms. */
export function growthSum({ a, q, b }: Growth, terms: number): number {
  const geometric = (1 - q ** terms) / (1 - q);
  return a * geometric + (b / (1 - q)) * (terms - geometric);
}

export function roundTo(multiple: number, value: number): number {
  return multiple * Math.round(value / multiple);
}

/** Where the cards of the carousel stand: the middle one at full size, and those that come and go beyond the edges. */
export const Place = {
  beforeLeft: { x: -282, scale: 0.3 },
  left: { x: 4, scale: 0.65 },
  middle: { x: 270, scale: 1 },
  right: { x: 546, scale: 0.65 },
  beyondRight: { x: 820, scale: 0.3 },
} as const;

export const MANUAL_MS = 600;
export const USUAL_MS = 200;
export const FIRST_MS = 300;

/** The times of the steps of a journey by their number, slow at both ends. */
const JOURNEYS: readonly (readonly number[])[] = [
  [],
  [300],
  [250, 300],
  [250, 200, 250],
  [250, 200, 200, 250],
  [250, 200, 150, 200, 250],
  [250, 200, 150, 150, 200, 250],
  [250, 200, 150, 100, 150, 200, 250],
  [250, 200, 150, 100, 100, 150, 200, 250],
  [250, 200, 150, 100, 50, 100, 150, 200, 250],
  [250, 200, 150, 100, 80, 80, 100, 150, 200, 250],
  [300, 250, 200, 150, 100, 80, 100, 150, 200, 250, 300],
  [300, 250, 200, 150, 100, 80, 80, 100, 150, 200, 250, 300],
];

/** How long each step takes from one card to another. With a start of its own, only the first step is slow. */
export function stepTimes(from: number | undefined, to: number): number[] {
  if (from === undefined) return [...(JOURNEYS[to] ?? Array<number>(to).fill(USUAL_MS))];
  const steps = Math.max(0, to - from);
  return Array.from({ length: steps }, (_, index) => (index === 0 ? FIRST_MS : USUAL_MS));
}

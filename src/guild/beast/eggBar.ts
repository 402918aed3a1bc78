/** Where the thresholds stand on the bar, in per cent. */
export const ANCHORS = [13, 42, 71, 100] as const;

/** How full the bar of a week is, in per cent. */
export function eggProgress(count: number, thresholds: readonly number[]): number {
  const reached = thresholds.findLastIndex((threshold) => count >= threshold);
  const [from, to] = [thresholds[reached] ?? 0, thresholds[reached + 1]];
  const [start, end] = [ANCHORS[reached] ?? 0, ANCHORS[reached + 1] ?? 100];
  return to === undefined ? 100 : start + ((count - from) / (to - from)) * (end - start);
}

/** Beyond the last goal the bar still fills over so many points. */
const LAST_MARGIN = 10;

/**
 * How much of a track's bar is filled. Every goal has an equal band, in whose middle its node sits.
 * @param before Where the first band begins.
 */
export function filledHeight(goals: readonly number[], value: number, height: number, before = 0): number {
  const last = goals.at(-1);
  if (last === undefined) return 0;
  if (value >= last) return height;

  const half = height / goals.length / 2;
  let filled = 0;
  for (const [index, goal] of goals.entries()) {
    const previous = goals[index - 1];
    const next = goals[index + 1];
    const lower = previous === undefined ? before : (previous + goal) / 2;
    const upper = next === undefined ? goal + LAST_MARGIN : (goal + next) / 2;
    if (value < goal) return filled + half * share(value, lower, goal);
    filled += half + half * (value >= upper ? 1 : share(value, goal, upper));
  }
  return Math.min(height, filled);
}

function share(value: number, from: number, to: number): number {
  return to > from ? Math.max(0, (value - from) / (to - from)) : 0;
}

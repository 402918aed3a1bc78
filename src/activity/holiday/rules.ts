/** Marks the tier of the draw that waits until everything else has been won, in its condition's `p6`. */
export const GRAND_BOX = 1;

/** The amounts paid that earn a draw each, as the draw's `p4` lists them. */
export const drawGoals = (p4: string): number[] => p4.split("|").map(Number);

export interface GoalProgress {
  /** What is still to be paid for the next draw. */
  needed: number;
  /** The way from the last goal to the next. */
  done: number;
  length: number;
}

/** How far an amount is on its way to the next goal; nothing after the last. */
export function nextGoal(p4: string, paid: number): GoalProgress | undefined {
  const goals = drawGoals(p4);
  const index = goals.findIndex((goal) => goal > paid);
  const next = goals[index];
  if (next === undefined) return undefined;
  const previous = goals[index - 1] ?? 0;
  return { needed: next - paid, done: paid - previous, length: next - previous };
}

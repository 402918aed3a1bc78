import type { StepSuit } from "./StepSuit";

/** The lower grade of the suit lines that a condition names, such as "3,4". The first line tells the family. */
export function lowerLineGrade(suits: readonly StepSuit[], subject: number | string = ""): number {
  const lines = String(subject).split(",").map(Number);
  const suit = suits.find(({ family }) => family.lines[0] === lines[0]);
  return suit ? Math.min(...lines.map((line) => suit.getSuitGradeByLine(line))) : 0;
}

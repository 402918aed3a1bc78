import { sumOf } from "@/core/utils/lists";
import type { StepSuit } from "./StepSuit";

/** The lower grade of the suit lines that a condition names, such as "3,4". The first line tells the family. */
export function lowerLineGrade(suits: readonly StepSuit[], subject: number | string = ""): number {
  const lines = String(subject).split(",").map(Number);
  const suit = suits.find(({ family }) => family.lines[0] === lines[0]);
  return suit ? Math.min(...lines.map((line) => suit.getSuitGradeByLine(line))) : 0;
}

/** The grade that all parts have reached in the quenching or the casting of this master type. */
export function lowestPartGrade(suits: readonly StepSuit[], masType: number | string = 0): number {
  const track = suits.flatMap(({ quench, cast }) => [quench, cast]).find(({ type }) => type === Number(masType));
  return track ? Math.min(...track.subs.map((sub) => track.gradeOf(sub))) : 0;
}

/** How many steps the worn pieces of a suit have climbed together. */
export const totalSteps = (suit: StepSuit): number => sumOf(suit.family.parts, (part) => suit.getStepLvByType(part));

import type { TriggerEventTemp } from "@/core/config/rows";

const BAR = "|";

/** Whoever asks every day needs several, or they are soon known by heart. The right answer comes first. */
export type Riddle = readonly [question: string, answers: string];

/** The answers to one riddle of a series, which are written with the right one first. It takes another place each time, so that nobody learns where to tap. */
export function riddleAnswers(answers: string, index: number): Pick<TriggerEventTemp, "p4" | "p2"> {
  const [right = "", ...wrong] = answers.split(BAR);
  const place = (index + 1) % (wrong.length + 1);
  return { p4: wrong.toSpliced(place, 0, right).join(BAR), p2: place + 1 };
}

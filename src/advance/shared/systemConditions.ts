import type { CardSystem } from "./CardSystem";
import type { CardState } from "./rules/CardState";

export const COUNTED_QUALITY = 9;
/** The grade conditions that no system names are numbered from here, by the code of the track. */
const GRADE_CONDITIONS = 31_100_000;

interface SystemCondition {
  type: number;
  /** A text key. */
  text: string;
  progress(cards: CardState, track?: number | string): number;
}

/** The type of the condition that asks for a grade of a system's track. */
export const gradeCondition = ({ types, conditions }: CardSystem): number | undefined =>
  conditions?.grade ?? (types.grade && GRADE_CONDITIONS + types.grade);

/** The conditions of a card system, for client and server to answer alike. Without a track, the grade is 0. */
export function systemConditions(system: CardSystem): SystemCondition[] {
  const { name, conditions } = system;
  const rareCards = conditions?.rareCards;
  const grade = gradeCondition(system);
  return [
    ...(grade
      ? [
          {
            type: grade,
            text: `${name}_grade_condition`,
            progress: (cards: CardState, track?: number | string) => cards.getGrade(Number(track ?? 0)),
          },
        ]
      : []),
    ...(rareCards
      ? [
          {
            type: rareCards,
            text: `${name}_cards_condition`,
            progress: (cards: CardState) => cards.getActCnt(COUNTED_QUALITY),
          },
        ]
      : []),
  ];
}

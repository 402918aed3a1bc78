import type { CardSystem } from "./CardSystem";
import type { CardState } from "./rules/CardState";

const COUNTED_QUALITY = 9;

interface SystemCondition {
  type: number;
  /** A text key. */
  text: string;
  progress(cards: CardState, track?: number | string): number;
}

/** The conditions of a card system, for client and server to answer alike. Without a track, the grade is 0. */
export function systemConditions({ name, conditions = {} }: CardSystem): SystemCondition[] {
  const { grade, rareCards } = conditions;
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

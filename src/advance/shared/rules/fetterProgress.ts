import type { UpgradeTemp } from "@/core/config/rows";
import type { CardState } from "./CardState";
import { type CardId, cardOfLight } from "./lightRules";
import { numbersOf, rowOf } from "./upgradeRows";

/** What the members must do for a fetter's next grade. The first two are values of a row's `p1`. */
export const FetterStep = { LightUp: 1, Awake: 2, Stars: 3 } as const;

export interface FetterMember {
  /** Nothing for a member whose light-up row is missing. */
  card?: CardId;
  lightKey?: number;
  /** Whether it has done its share of the next grade; at the top, of the last. */
  ready: boolean;
}

export interface FetterProgress {
  grade: number;
  /** The row of the next grade; nothing at the top. */
  next?: UpgradeTemp;
  step: number;
  members: FetterMember[];
}

export function fetterProgress(
  state: CardState,
  fetter: UpgradeTemp,
  lightGradeOf: (key: number) => number,
): FetterProgress {
  const { types, fettersByStars } = state.system;
  const grade = state.getFetterGrade(fetter.sonType);
  const next = grade < fetter.maxgrade ? rowOf(fetter.masType, fetter.sonType, grade + 1) : undefined;
  const shown = next ?? rowOf(fetter.masType, fetter.sonType, grade) ?? fetter;
  const step = fettersByStars ? FetterStep.Stars : Number(shown.p1);

  function memberOf(id: number): FetterMember {
    if (step === FetterStep.LightUp) {
      const card = cardOfLight(id);
      return { card, lightKey: id, ready: card !== undefined && lightGradeOf(id) > 0 };
    }
    const card = { masType: types.card, sonType: id };
    if (step === FetterStep.Stars) return { card, ready: !next || state.getStarGrade(id) > grade };
    return { card, ready: step === FetterStep.Awake && state.getAwakeStar(id) > 0 };
  }

  return { grade, next, step, members: numbersOf(shown.p5).map(memberOf) };
}

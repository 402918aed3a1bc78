import type { PrivilegeTemp } from "../config/rows";
import { Registry } from "../features/Registry";

/** Which one of several things a condition is about: a shikigami, a camp, a pair of suit lines. */
export type ConditionSubject = number | string;

/** How the client answers one type of condition. */
export interface Condition {
  /** The player's present value. The condition is reached once that is at least its value. */
  progress?(subject?: ConditionSubject, row?: PrivilegeTemp): number;
  /** A test of its own, in place of that comparison. */
  reached?(value: number, row?: PrivilegeTemp, subject?: ConditionSubject): boolean;
  text?: ConditionText;
  /** The wording on a gift pack. */
  packText?: ConditionText;
}

/** A language key that takes the value as its argument, or a function that gives the whole text. */
export type ConditionText = string | ((value: number, row?: PrivilegeTemp) => string);

export const conditionTypes = new Registry<number, Condition>("condition types");

export function addCondition(type: number, condition: Condition): void {
  conditionTypes.register(type, condition);
}

/** Whether the client's player has reached a condition. Nobody reaches one whose feature does not exist. */
export function checkReachByCondType(
  type: number,
  value: number,
  row?: PrivilegeTemp,
  subject?: ConditionSubject,
): boolean {
  const condition = conditionTypes.get(type);
  if (condition?.reached) return condition.reached(value, row, subject);
  return condition?.progress !== undefined && condition.progress(subject, row) >= value;
}

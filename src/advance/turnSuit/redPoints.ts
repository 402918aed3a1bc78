/*
 * Offers the suit verdicts of `App.turnSuits` as red point checks.
 */
import { FetterStep } from "@/advance/shared/rules/fetterProgress";
import { App } from "@/core/App";

export const turnSuitChecks = {
  getTurnSuitBtnRp: (suit: number): boolean => App.turnSuits.dot(suit),
  getTurnSuitEnterRed: (): boolean => App.turnSuits.anyDot(),
  /** Whether the next grade is the awakening, and all members are awakened. */
  checkSuitAwake(suit: number): boolean {
    const row = App.turnSuits.shownRow(suit);
    // `dot` also requires the switch to be open, so a finished awakening does not count before
    // that.
    return row !== undefined && App.turnSuits.stepOf(row) === FetterStep.Awake && App.turnSuits.dot(suit);
  },
};

/**
 * Taken from the object itself, so a new check is typed without being listed twice.
 */
type TurnSuitChecks = typeof turnSuitChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TurnSuitChecks {}
}

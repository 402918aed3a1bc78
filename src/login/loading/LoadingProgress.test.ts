/*
 * Covers how steps divide the bar, when completion is reported, and how the shown value eases.
 */
import { expect, it, vi } from "vitest";
import { ticker } from "@/engine";
import { LoadingProgress, StepType } from "./LoadingProgress";
import type { OnProgress } from "./PreLoadManager";

it("shares the rest of the bar among the steps, and completes 300 ms after the last", () => {
  const progress = Object.assign(new LoadingProgress(), { totalProg: 50 });
  const running: OnProgress[] = [];
  const step = { type: StepType.Task, run: (onProgress: OnProgress) => void running.push(onProgress) };
  const done = vi.fn();
  progress.load([step, step, step], done);

  // The remaining 50 over three steps is 16.7 each, after rounding to one decimal. Reporting 1
  // starts the next step at once, so `pop` finds a fresh callback each round.
  for (const target of [50, 66.7, 83.4]) {
    expect(progress.totalProg).toBeCloseTo(target);
    running.pop()?.(1);
  }
  ticker.step(280);
  expect(done).not.toHaveBeenCalled();
  ticker.step(40);
  expect(done).toHaveBeenCalledOnce();
});

// The stride is 5 percent of the gap, at least 0.01, capped at 100.
it.each([
  [40, 60, 41],
  [60, 60, 60.01],
  [100, 100, 100],
])("moves a shown %d towards %d to %d", (currProg, totalProg, expected) => {
  const progress = Object.assign(new LoadingProgress(), { currProg, totalProg });
  progress.smooth();
  expect(progress.currProg).toBeCloseTo(expected, 5);
});

import { ticker } from "@/engine";
import { type OnProgress, PreLoadManager } from "./PreLoadManager";

export const StepType = { Task: 1, Preload: 2 } as const;

export type LoadingStep =
  { type: typeof StepType.Task; run(onProgress: OnProgress): void } | { type: typeof StepType.Preload };

export const FULL = 100;
const COMPLETION_DELAY_MS = 300;
const CATCH_UP_SHARE = 0.05;
/** The shown value never stands still, so that a long step does not look like a hang. */
const CREEP = 0.01;

/** Runs loading steps one after another, and keeps the percentages that the loading screen shows. */
export class LoadingProgress {
  /** Where the whole is. */
  totalProg = 0;
  /** What is shown of it. */
  currProg = 0;
  /** How far the running step is, from 0 to 1. */
  stepFraction = 0;

  private items: readonly LoadingStep[] = [];
  private currIndex = -1;
  private intStep = 0;
  private stepProg = 0;
  private callFun: (() => void) | undefined;

  /** The steps share what is left of the bar. An empty list does nothing and never completes. */
  load(items: readonly LoadingStep[], callFun: () => void): void {
    if (items.length === 0) return;
    this.items = items;
    this.callFun = callFun;
    this.currIndex = -1;
    this.intStep = this.totalProg;
    this.stepProg = Math.round(((FULL - this.totalProg) / items.length) * 10) / 10;
    this.loadNext();
  }

  /** Moves the shown value a little towards the true one. */
  smooth(): void {
    const stride = Math.max(CREEP, (this.totalProg - this.currProg) * CATCH_UP_SHARE);
    this.currProg = Math.min(FULL, this.currProg + stride);
  }

  private loadNext(): void {
    const step = this.items[++this.currIndex];
    if (!step) {
      this.totalProg = this.currProg = FULL;
      ticker.after(COMPLETION_DELAY_MS, () => this.callFun?.());
      return;
    }
    this.currProg = this.totalProg;
    this.__progressHandler(0);
    const onProgress = (fraction: number) => this.__progressHandler(fraction);
    if (step.type === StepType.Preload) PreLoadManager.instance.loadProgress(onProgress);
    else step.run(onProgress);
  }

  private __progressHandler(fraction: number): void {
    this.stepFraction = fraction;
    this.totalProg = this.intStep + (this.currIndex + fraction) * this.stepProg;
    if (fraction >= 1) this.loadNext();
  }
}

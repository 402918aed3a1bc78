/*
 * Keeps a count within its limits while four buttons step it by 1 or `BIG_STEP`. A touch steps at
 * once and sets a timer, which steps again and sets the next, until the touch ends or the events
 * are removed.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Cancel, type DisplayObject, type PartsOf, ticker } from "@/engine";
import { clamp } from "@/engine/math";
import { builder } from "../builder";
import { BIG_STEP, countSelectorSkin } from "./CountSelector.skin";

const HOLD_MS = 450;
const REPEAT_MS = 80;

/** Chooses a count from 1 to `maxCount`, and emits `change` when the player does. A held button repeats. */
export class CountSelector extends BaseUI<PartsOf<typeof countSelectorSkin>> {
  /**
   * Set it before `updateSelectedCount`: a new limit does not by itself clamp the count already
   * chosen.
   */
  maxCount = 1;
  private count = 1;
  private cancelRepeat: Cancel | undefined;

  constructor() {
    super("CountSelector", countSelectorSkin);
  }

  get selectedCount(): number {
    return this.count;
  }

  updateSelectedCount(wanted: number): void {
    // Steps past an end stop there: 5 with a step of -10 gives 1.
    this.count = clamp(wanted, 1, this.maxCount);
    this.parts.numTxt.text = String(this.count);
  }

  protected override initEvent(): void {
    const { minBtn, removeBtn, addBtn, maxBtn } = this.parts;
    this.bindStep(minBtn, -BIG_STEP);
    this.bindStep(removeBtn, -1);
    this.bindStep(addBtn, 1);
    this.bindStep(maxBtn, BIG_STEP);
  }

  protected override removeEvent(): void {
    this.stopRepeating();
  }

  private bindStep(button: DisplayObject, step: number): void {
    this.addEnginEvent(button, "touchBegin", () => this.stepAndRepeat(step, HOLD_MS));
    for (const end of ["touchEnd", "touchCancel", "releaseOutside"] as const) {
      this.addEnginEvent(button, end, this.stopRepeating);
    }
  }

  private stepAndRepeat(step: number, delay: number): void {
    // Drops the timer of an earlier press, so two held buttons never repeat side by side.
    this.stopRepeating();
    // Set before `change` goes out, so a listener that ends the repeat cancels this timer as well.
    this.cancelRepeat = ticker.afterInput(delay, () => this.stepAndRepeat(step, REPEAT_MS));
    this.updateSelectedCount(this.count + step);
    this.emit("change");
  }

  private stopRepeating(): void {
    this.cancelRepeat?.();
  }
}

export const countSelector = builder(CountSelector);

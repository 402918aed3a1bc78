import type { DisplayObject } from "../../display/DisplayObject";
import { Tween } from "../../tween/Tween";
import { RangeControl } from "./RangeControl";

export interface ProgressBarParts {
  /** The fill. It gets a `percentWidth`: put it in a group that spans the full bar, and tie no more than its left. */
  thumb: DisplayObject;
  /** A second fill behind it, placed alike. It slides after a loss that the fill shows at once. */
  trail?: DisplayObject;
  labelDisplay?: { text: string };
}

export type ProgressLabel = (value: number, maximum: number) => string;

/** A bar that fills from the left. */
export class ProgressBar<P extends ProgressBarParts = ProgressBarParts> extends RangeControl<P> {
  /** Milliseconds that the fill takes to reach a new value while the bar is on the stage. */
  slideDuration = 0;

  #labelFunction: ProgressLabel | undefined;
  readonly #fill = { ratio: 0 };

  /** Words the label; "value/maximum" without it. */
  get labelFunction(): ProgressLabel | undefined {
    return this.#labelFunction;
  }

  set labelFunction(format: ProgressLabel | undefined) {
    this.#labelFunction = format;
    this.rangeChanged();
  }

  protected rangeChanged(): void {
    const { value, maximum, ratio } = this;
    const { labelDisplay } = this.parts;
    if (labelDisplay) labelDisplay.text = this.#labelFunction?.(value, maximum) ?? `${value}/${maximum}`;
    Tween.removeTweens(this.#fill);
    if (this.slideDuration > 0 && this.stage && ratio !== this.#fill.ratio) {
      Tween.get(this.#fill, { onChange: () => this.#showFill() }).to({ ratio }, this.slideDuration);
    } else {
      this.#fill.ratio = ratio;
    }
    this.#showFill();
  }

  protected override disposeContent(): void {
    Tween.removeTweens(this.#fill);
    super.disposeContent();
  }

  #showFill(): void {
    const { thumb, trail } = this.parts;
    const { ratio } = this.#fill;
    thumb.percentWidth = 100 * (trail ? Math.min(ratio, this.ratio) : ratio);
    if (trail) trail.percentWidth = 100 * ratio;
  }
}

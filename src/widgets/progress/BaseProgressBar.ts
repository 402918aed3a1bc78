import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Props, Rectangle, type Size } from "@/engine";
import { clamp } from "@/engine/math";
import type { BarTone } from "../theme";
import { BAR_RIM, type PercentBarParts, percentBarSkin } from "./percentBar.skin";

const FULL = 100;

/** A bar without figures whose `value` is a percent. Its fill is stretched. */
export class BaseProgressBar extends BaseUI<PercentBarParts> {
  #value = 0;

  constructor(tone: BarTone = "jade") {
    super("BaseProgressBar", percentBarSkin(tone));
  }

  get value(): number {
    return this.#value;
  }

  set value(percent: number) {
    this.#value = clamp(percent || 0, 0, FULL);
    this.#draw(this);
  }

  protected override arrangeContent(size: Size): Size {
    this.#draw(size);
    return super.arrangeContent(size);
  }

  /** Shows the first `filled` pixels of the groove. */
  protected drawFill(filled: number, groove: Size): void {
    this.parts.thumb.set({ width: filled, height: groove.height });
  }

  #draw({ width, height }: Size): void {
    const groove = { width: width - 2 * BAR_RIM, height: height - 2 * BAR_RIM };
    this.drawFill(Math.floor((groove.width * this.#value) / FULL), groove);
  }
}

/** Its fill keeps its full length and is uncovered, which suits a fill with a pattern. */
export class BaseProgressBar2 extends BaseProgressBar {
  protected override drawFill(filled: number, groove: Size): void {
    this.parts.thumb.set({ ...groove, mask: new Rectangle(0, 0, filled, groove.height) });
  }
}

type PercentBarProps = Props<BaseProgressBar> & { tone?: BarTone; masked?: boolean };

export function percentBar({ tone, masked, ...props }: PercentBarProps = {}): BaseProgressBar {
  return Object.assign(masked ? new BaseProgressBar2(tone) : new BaseProgressBar(tone), props);
}

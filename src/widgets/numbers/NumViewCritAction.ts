import { App } from "@/core/App";
import { NumberView } from "./NumberView";
import { PoppingAction } from "./PoppingAction";

const SWELL = 3;

/** A picture number that pops up at a point of the stage. Pooled. */
export class NumViewCritAction extends PoppingAction {
  private readonly number = this.addChild(new NumberView());

  start(text: string | number, font: number): void {
    this.centre(App.bitmapNum.getView(font, text, 0, this.number));
    this.pop(SWELL);
  }

  recycle(): void {
    this.number.clear();
  }
}

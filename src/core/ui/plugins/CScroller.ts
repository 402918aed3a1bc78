import { type Group, Scroller, type ScrollRange } from "@/engine";

/** A scroller for content that grows upwards or to the left of its origin: positions run from minus the overflow to 0. */
export class CScroller<V extends Group = Group> extends Scroller<V> {
  protected override scrollRange(overflowing: number): ScrollRange {
    return { min: -overflowing, max: 0 };
  }
}

/*
 * Lays children along a horizontal line: widths are settled first, then the heights that depend on
 * them, then positions. `fitWidths` serves both measuring the height and arranging, so that text
 * is measured at the width it will get. The base class has already dropped children that take no
 * room and subtracted the padding; positions add the left and top padding back here.
 */
import type { DisplayObject } from "../../display/DisplayObject";
import type { Size } from "./Layout";
import { distribute, LinearLayout, type LinearOptions, widestRoom } from "./LinearLayout";
import { alignedStart, heightSpan, percentOf, place, type Span, widthSpan } from "./Span";

/** Children from left to right, centred vertically unless `align` says otherwise. */
export class RowLayout extends LinearLayout {
  constructor(options: LinearOptions = {}) {
    super(options, "center");
  }

  /** The height of a child in a row that is `available` pixels high. */
  fitHeight(child: DisplayObject, width: Span, available: number): Span {
    const stretches = this.stretches(child, child.explicitHeight);
    // A percentage outranks stretching; with neither, undefined leaves the child its own height.
    return heightSpan(child, width, percentOf(child.percentHeight, available) ?? (stretches ? available : undefined));
  }

  /** Puts a child at `left`, aligned within the `available` height. */
  placeAt(child: DisplayObject, left: number, width: Span, available: number): Span {
    const height = this.fitHeight(child, width, available);
    place(child, left, this.padding.top + alignedStart(this.alignOf(child), available - height.room), width, height);
    return height;
  }

  protected leastOf(child: DisplayObject): number {
    // Must match the lower limit that `widthSpan` applies, or flexible children could overrun the
    // line.
    return child.minWidth ?? 0;
  }

  protected innerWidth(children: DisplayObject[]): number {
    return this.lineLength(children.map((child) => widthSpan(child)));
  }

  protected innerHeight(children: DisplayObject[], width: number): number {
    return widestRoom(this.fitWidths(children, width).map((slot) => heightSpan(slot.child, slot.width)));
  }

  protected arrangeInner(children: DisplayObject[], inner: Size): Size {
    const slots = this.fitWidths(children, inner.width);
    const length = this.lineLength(slots.map((slot) => slot.width));
    const { start, extraGap } = distribute(this.justify, inner.width - length, slots.length);
    let left = this.padding.left + start;
    const heights = slots.map(({ child, width }) => {
      const height = this.placeAt(child, left, width, inner.height);
      left += width.room + this.gap + extraGap;
      return height;
    });
    // Extra gaps from justifying are left out, so spreading the children does not make the content
    // wider.
    return { width: length, height: widestRoom(heights) };
  }

  private fitWidths(children: DisplayObject[], available: number): { child: DisplayObject; width: Span }[] {
    const fixed = children.map((child) => {
      return child.flex > 0 ? undefined : widthSpan(child, percentOf(child.percentWidth, available));
    });
    const unit = this.flexUnit(children, fixed, available);
    // In 200 pixels with two gaps of 10 and a fixed 30, flex 1 and 2 share 150: the unit is 50,
    // the widths 50 and 100.
    return children.map((child, index) => ({ child, width: fixed[index] ?? widthSpan(child, child.flex * unit) }));
  }
}

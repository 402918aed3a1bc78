/*
 * Stacks children downwards, settling each width before its height, because the height of wrapping
 * text depends on its width. Measuring adds up the heights at the fitted widths. Arranging fits
 * widths by the same rule, settles the heights that are not flexible, derives the flexible ones
 * from them, and then places the slots one below the other.
 */
import type { DisplayObject } from "../../display/DisplayObject";
import type { Size } from "./Layout";
import { distribute, LinearLayout, type LinearOptions, widestRoom } from "./LinearLayout";
import { alignedStart, heightSpan, percentOf, place, type Span, widthSpan } from "./Span";

/** Children from top to bottom. By default groups and labels take the full width, and the rest is centred. */
export class ColumnLayout extends LinearLayout {
  constructor(options: LinearOptions = {}) {
    super(options, "stretch");
  }

  /** The width of a child in a column that is `available` pixels wide. Text that is too long wraps. */
  fitWidth(child: DisplayObject, available: number): Span {
    // A percentage wins over stretching, and stretching over the child's own width.
    const percent = percentOf(child.percentWidth, available);
    if (percent !== undefined) return widthSpan(child, percent);
    if (this.stretches(child, child.explicitWidth)) return widthSpan(child, available);
    const own = widthSpan(child);
    // Only an elastic child without an explicit width gives way: in a column of 300, one that
    // needs 400 is cut to 300, while one set to 400 overflows.
    const gives = child.elastic && Number.isNaN(child.explicitWidth);
    return gives && own.room > available ? widthSpan(child, available) : own;
  }

  /** Puts a child at `top`, aligned within the `available` width. */
  placeAt(child: DisplayObject, top: number, width: Span, height: Span, available: number): void {
    place(child, this.padding.left + alignedStart(this.alignOf(child), available - width.room), top, width, height);
  }

  protected leastOf(child: DisplayObject): number {
    return child.minHeight ?? 0;
  }

  protected innerWidth(children: DisplayObject[]): number {
    return widestRoom(children.map((child) => widthSpan(child)));
  }

  protected innerHeight(children: DisplayObject[], width: number): number {
    // Percentage heights are left out here, since the height they would refer to is still being
    // measured.
    return this.lineLength(children.map((child) => heightSpan(child, this.fitWidth(child, width))));
  }

  protected arrangeInner(children: DisplayObject[], inner: Size): Size {
    const slots = this.fit(children, inner);
    const length = this.lineLength(slots.map((slot) => slot.height));
    const { start, extraGap } = distribute(this.justify, inner.height - length, slots.length);
    let top = this.padding.top + start;
    for (const { child, width, height } of slots) {
      this.placeAt(child, top, width, height, inner.width);
      // With a room of 40, a gap of 10 and an extra gap of 5, the next child starts 55 lower.
      top += height.room + this.gap + extraGap;
    }
    // The size reported is that of the children and their gaps, without the start offset or extra
    // gaps from `justify`.
    return { width: widestRoom(slots.map((slot) => slot.width)), height: length };
  }

  private fit(children: DisplayObject[], inner: Size): { child: DisplayObject; width: Span; height: Span }[] {
    const slots = children.map((child) => ({ child, width: this.fitWidth(child, inner.width) }));
    const fixed = slots.map(({ child, width }) => {
      // `undefined` marks a height still to be shared out, so `flex` overrides a percentage
      // height. Below, a flex of 2 at a unit of 30 becomes 60.
      return child.flex > 0 ? undefined : heightSpan(child, width, percentOf(child.percentHeight, inner.height));
    });
    const unit = this.flexUnit(children, fixed, inner.height);
    return slots.map(({ child, width }, index) => ({
      child,
      width,
      height: fixed[index] ?? heightSpan(child, width, child.flex * unit),
    }));
  }
}

import type { DisplayObject } from "../../display/DisplayObject";
import type { Align } from "../../display/LayoutElement";
import { type Insets, type Padding, toInsets } from "./Insets";
import { type Layout, type Size, takesRoom } from "./Layout";
import { alignedStart, imposedSpan, type Span } from "./Span";

export type Justify = "start" | "center" | "end" | "between" | "evenly";

export interface LinearOptions {
  gap?: number;
  padding?: Padding;
  /** Across the line. A child's `alignSelf` overrides it. */
  align?: Align;
  /** Along the line, when room is left over. */
  justify?: Justify;
}

/** What rows and columns share: children one after another along a line. */
export abstract class LinearLayout implements Layout {
  readonly usesPositions = false;
  readonly gap: number;
  readonly padding: Insets;
  readonly align: Align;
  readonly justify: Justify;

  protected constructor(options: LinearOptions, defaultAlign: Align) {
    this.gap = options.gap ?? 0;
    this.padding = toInsets(options.padding);
    this.align = options.align ?? defaultAlign;
    this.justify = options.justify ?? "start";
  }

  measureWidth(children: readonly DisplayObject[]): number {
    return this.innerWidth(children.filter(takesRoom)) + this.padding.left + this.padding.right;
  }

  measureHeight(children: readonly DisplayObject[], width: number): number {
    const { top, right, bottom, left } = this.padding;
    return this.innerHeight(children.filter(takesRoom), width - left - right) + top + bottom;
  }

  arrange(children: readonly DisplayObject[], size: Size): Size {
    const { top, right, bottom, left } = this.padding;
    const inner = { width: size.width - left - right, height: size.height - top - bottom };
    const content = this.arrangeInner(children.filter(takesRoom), inner);
    return { width: content.width + left + right, height: content.height + top + bottom };
  }

  protected abstract innerWidth(children: DisplayObject[]): number;
  protected abstract innerHeight(children: DisplayObject[], width: number): number;
  protected abstract arrangeInner(children: DisplayObject[], inner: Size): Size;

  protected alignOf(child: DisplayObject): Align {
    return child.alignSelf ?? this.align;
  }

  /** The line's "stretch" spares pictures and fixed sizes; a child's own `alignSelf` does not. */
  protected stretches(child: DisplayObject, explicitSize: number): boolean {
    if (child.alignSelf) return child.alignSelf === "stretch";
    return this.align === "stretch" && child.elastic && Number.isNaN(explicitSize);
  }

  protected lineLength(spans: readonly Span[]): number {
    return spans.reduce((sum, span) => sum + span.room, this.gap * Math.max(0, spans.length - 1));
  }

  /**
   * Answers the size of one `flex` unit: what the other children leave, shared out. Whoever needs more than his share
   * counts as one of those others. `spans` has no entry for a flexible child.
   */
  protected flexUnit(children: DisplayObject[], spans: readonly (Span | undefined)[], available: number): number {
    let free = available - this.gap * (children.length - 1);
    let units = 0;
    children.forEach((child, index) => {
      const span = spans[index];
      if (span) free -= span.room;
      else units += child.flex;
    });
    const unit = units > 0 ? Math.max(0, free) / units : 0;
    const needsMore = (child: DisplayObject, index: number) => !spans[index] && this.leastOf(child) > child.flex * unit;
    if (!children.some(needsMore)) return unit;
    const settled = children.map((child, index) =>
      needsMore(child, index) ? imposedSpan(this.leastOf(child)) : spans[index],
    );
    return this.flexUnit(children, settled, available);
  }

  /** The least size of a child along the line. */
  protected abstract leastOf(child: DisplayObject): number;
}

/** Where the first of `count` things starts, and how much each gap grows, when `free` pixels are left over. */
export function distribute(justify: Justify, free: number, count: number): { start: number; extraGap: number } {
  const spare = Math.max(0, free);
  if (justify === "between") return { start: 0, extraGap: count > 1 ? spare / (count - 1) : 0 };
  if (justify === "evenly") return { start: spare / (count + 1), extraGap: spare / (count + 1) };
  return { start: alignedStart(justify, spare), extraGap: 0 };
}

export function widestRoom(spans: readonly Span[]): number {
  return spans.reduce((widest, span) => Math.max(widest, span.room), 0);
}

import type { DisplayObject } from "../../display/DisplayObject";
import type { Align } from "../../display/LayoutElement";
import { clamp } from "../../math";

/** A child's extent along one axis. */
export interface Span {
  /** The child's size before scaling. */
  readonly size: number;
  /** What it occupies in its parent. */
  readonly room: number;
  /** Whether the layout, not the child, chose the size. */
  readonly imposed: boolean;
}

function ownSpan(size: number, scale: number): Span {
  return { size, room: size * Math.abs(scale), imposed: false };
}

/** A stretched child keeps its room while it is scaled, and scales about the middle of it. */
export function imposedSpan(size: number, min = 0, max = Number.POSITIVE_INFINITY): Span {
  const limited = clamp(size, min, max);
  return { size: limited, room: limited, imposed: true };
}

/** The child's own width, or the `imposed` one within its limits. */
export function widthSpan(child: DisplayObject, imposed?: number): Span {
  if (imposed === undefined) return ownSpan(child.preferredWidth(), child.scaleX);
  return imposedSpan(imposed, child.minWidth, child.maxWidth);
}

export function heightSpan(child: DisplayObject, width: Span, imposed?: number): Span {
  if (imposed === undefined) return ownSpan(child.preferredHeight(width.size), child.scaleY);
  return imposedSpan(imposed, child.minHeight, child.maxHeight);
}

export function percentOf(percent: number | undefined, whole: number | undefined): number | undefined {
  return percent === undefined || whole === undefined ? undefined : (percent * whole) / 100;
}

/** Where something starts when `free` pixels are left beside it. What cannot stretch is centred. */
export function alignedStart(align: Align, free: number): number {
  if (align === "start") return 0;
  return align === "end" ? free : free / 2;
}

/** The distance from the start of a span to the child's position, given its anchor and (maybe mirroring) scale. */
export function originOffset(span: Span, anchor: number, scale: number): number {
  return span.room / 2 + (anchor - span.size / 2) * scale;
}

/** Sizes a child and moves the corner of its box to `left`, `top`; an undefined coordinate is left alone. */
export function place(
  child: DisplayObject,
  left: number | undefined,
  top: number | undefined,
  width: Span,
  height: Span,
): void {
  child.setLayoutSize(width.imposed ? width.size : Number.NaN, height.imposed ? height.size : Number.NaN);
  if (left !== undefined) child.x = left + originOffset(width, child.anchorOffsetX, child.scaleX);
  if (top !== undefined) child.y = top + originOffset(height, child.anchorOffsetY, child.scaleY);
}

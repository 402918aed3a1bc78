/*
 * Turns each child's constraints into ties along an axis, and the ties into a size and a start,
 * without regard to its siblings. Measuring takes the largest room a counted child needs;
 * arranging stretches children within the given size and answers how far they reach. Width comes
 * before height on both paths, because wrapped text needs it. Nothing is kept between calls.
 */
import type { DisplayObject } from "../../display/DisplayObject";
import { type Layout, type Size, takesRoom } from "./Layout";
import { heightSpan, originOffset, percentOf, place, type Span, widthSpan } from "./Span";

/** A child's constraints along one axis. */
interface Ties {
  start: number | undefined;
  end: number | undefined;
  center: number | undefined;
  percent: number | undefined;
}

/** Places each child on its own: by its edges, by its centre, or else where its `x` and `y` say. */
export class ConstraintLayout implements Layout {
  readonly usesPositions = true;

  measureWidth(children: readonly DisplayObject[]): number {
    let width = 0;
    for (const child of children) {
      const ties = horizontalTies(child);
      if (!countsForSize(child, ties)) continue;
      const span = widthSpan(child);
      width = Math.max(width, roomNeeded(ties, span, ownLeft(child, span)));
    }
    return width;
  }

  measureHeight(children: readonly DisplayObject[], width: number): number {
    let height = 0;
    for (const child of children) {
      const ties = verticalTies(child);
      if (!countsForSize(child, ties)) continue;
      // The height is asked for at the width that `arrange` would impose, so that a wrapping child
      // reports the lines it will have there.
      const span = heightSpan(child, widthSpan(child, stretchedSize(horizontalTies(child), width)));
      height = Math.max(height, roomNeeded(ties, span, ownTop(child, span)));
    }
    return height;
  }

  arrange(children: readonly DisplayObject[], size: Size): Size {
    const content = { width: 0, height: 0 };
    for (const child of children) {
      if (!takesRoom(child)) continue;
      const across = horizontalTies(child);
      const down = verticalTies(child);
      const width = widthSpan(child, stretchedSize(across, size.width));
      const height = heightSpan(child, width, stretchedSize(down, size.height));
      const left = tiedStart(across, width, size.width);
      const top = tiedStart(down, height, size.height);
      place(child, left, top, width, height);
      content.width = Math.max(content.width, (left ?? ownLeft(child, width)) + width.room);
      content.height = Math.max(content.height, (top ?? ownTop(child, height)) + height.room);
    }
    return content;
  }
}

function horizontalTies(child: DisplayObject): Ties {
  return { start: child.left, end: child.right, center: child.horizontalCenter, percent: child.percentWidth };
}

function verticalTies(child: DisplayObject): Ties {
  return { start: child.top, end: child.bottom, center: child.verticalCenter, percent: child.percentHeight };
}

function ownLeft(child: DisplayObject, width: Span): number {
  // The reverse of what `place` adds: an unanchored child 40 wide, with `scaleX` -1 and `x` 40,
  // has its left edge at 0.
  return child.x - originOffset(width, child.anchorOffsetX, child.scaleX);
}

function ownTop(child: DisplayObject, height: Span): number {
  return child.y - originOffset(height, child.anchorOffsetY, child.scaleY);
}

function stretchedSize({ start, end, percent }: Ties, available: number): number | undefined {
  // Two edges outrank a percentage: 10 and 20 leave 70 of 100.
  return start !== undefined && end !== undefined ? available - start - end : percentOf(percent, available);
}

/** A stretched picture is a background: it follows the group and does not size it. */
function countsForSize(child: DisplayObject, ties: Ties): boolean {
  return takesRoom(child) && (child.elastic || stretchedSize(ties, 0) === undefined);
}

function roomNeeded({ start, end, center }: Ties, { room }: Span, ownStart: number): number {
  // An offset from the middle costs room on both sides: 20 pixels at -15 need 50, where the child
  // starts at (50 - 20) / 2 - 15 = 0.
  if (center !== undefined) return room + 2 * Math.abs(center);
  if (start === undefined && end === undefined) return ownStart + room;
  return (start ?? 0) + room + (end ?? 0);
}

function tiedStart({ start, end, center }: Ties, { room }: Span, available: number): number | undefined {
  if (center !== undefined) return (available - room) / 2 + center;
  // With both edges tied the start wins, which matters when a maximum keeps the child from filling
  // the space. Undefined makes `place` leave the coordinate alone.
  return start ?? (end === undefined ? undefined : available - end - room);
}

import type { DisplayObject } from "../../display/DisplayObject";

export interface Size {
  width: number;
  height: number;
}

/**
 * How a group sizes and places its children. Widths are settled before heights, so wrapping text needs no second
 * pass. Layouts are immutable: groups may share one, and assign a new one to change it.
 */
export interface Layout {
  /** Whether the children's own `x` and `y` count, so that moving one may resize the group. */
  readonly usesPositions: boolean;
  measureWidth(children: readonly DisplayObject[]): number;
  measureHeight(children: readonly DisplayObject[], width: number): number;
  /** Places the children within `size` and answers the size of the content, which may be larger. */
  arrange(children: readonly DisplayObject[], size: Size): Size;
}

/** A hidden child gives up its room unless it asks to keep it. */
export function takesRoom(child: DisplayObject): boolean {
  return child.includeInLayout && (child.visible || child.keepSpace);
}

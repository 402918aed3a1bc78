import type { DisplayObject } from "../../display/DisplayObject";

/** Which control each finger is dragging, so that of nested scrollers and sliders only one follows it. */
const claims = new Map<number, DisplayObject>();

/** Answers whether the finger now belongs to `control`. */
export function claimDrag(touchId: number, control: DisplayObject): boolean {
  if (!claims.has(touchId)) claims.set(touchId, control);
  return claims.get(touchId) === control;
}

export function releaseDrag(control: DisplayObject): void {
  for (const [touchId, owner] of claims) {
    if (owner === control) claims.delete(touchId);
  }
}

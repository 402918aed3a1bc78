import type { DisplayObject } from "../display/DisplayObject";
import { guarded } from "../events/guarded";
import { PointerTouch, type TouchDetails, type TouchType } from "./PointerTouch";

let beingHandled = 0;

/** Whether what runs now answers the player's finger. */
export const isHandlingTouch = (): boolean => beingHandled > 0;

/** The object and its ancestors, innermost first. */
export function pathToRoot(target: DisplayObject | null): DisplayObject[] {
  const path: DisplayObject[] = [];
  for (let current = target; current; current = current.parent) path.push(current);
  return path;
}

/** Sends a touch down to its target (capture) and back up. The path is fixed before the first listener runs. */
export function dispatchTouch(
  type: TouchType,
  target: DisplayObject,
  details: TouchDetails,
  path: readonly DisplayObject[] = pathToRoot(target),
): void {
  const touch = new PointerTouch(type, target, details);
  const halted = () => touch.immediatePropagationStopped;
  const visit = (object: DisplayObject, capture: boolean) => {
    if (touch.propagationStopped) return;
    touch.currentTarget = object;
    guarded(() => object.callListeners(type, [touch], capture, halted));
  };
  beingHandled++;
  for (const object of path.toReversed()) visit(object, true);
  for (const object of path) visit(object, false);
  beingHandled--;
}

import type { DisplayObject } from "@/engine";
import { StaticData } from "../config/StaticData";
import type { EventName } from "../events/DispatcherManager";
import { GATE_EVENTS } from "../switches/switchTests";
import { listenWhileAlive } from "../ui/listenWhileAlive";
import { DescriptorUtil } from "./DescriptorUtil";

/** Shows or hides a dot: by `showRedPoint` where the target has it, as a button's icon, or else the target is the dot. */
export function showRedPoint(target: DisplayObject, shown: boolean): void {
  if ("showRedPoint" in target) target.showRedPoint = shown;
  else if ("icon" in target) target.icon = shown ? StaticData.RED_POINT_PNG : undefined;
  else target.visible = shown;
}

/**
 * Keeps a dot true to its check for as long as the target lives: now, and through the queue after any of the events
 * or a change of what is open. Gives a function that checks at once, for a row whose data has changed.
 */
export function bindRedPoint(
  target: DisplayObject,
  check: () => unknown,
  events: readonly EventName[] = [],
): () => void {
  const refresh = () => showRedPoint(target, Boolean(check()));
  listenWhileAlive(target, [...GATE_EVENTS, ...events], DescriptorUtil.delayRedPoint(target, refresh));
  refresh();
  return refresh;
}

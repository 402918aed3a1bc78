import type { DisplayObject } from "@/engine";
import { StaticData } from "../config/StaticData";
import type { EventName } from "../events/DispatcherManager";
import { GATE_EVENTS } from "../switches/switchTests";
import { listenWhileAlive } from "../ui/listenWhileAlive";
import { DescriptorUtil } from "./DescriptorUtil";
import { dotRounds } from "./dotRounds";

/** Shows or hides a dot: by `showRedPoint` where the target has it, as a button's icon, or else the target is the dot. */
export function showRedPoint(target: DisplayObject, shown: boolean): void {
  if ("showRedPoint" in target) target.showRedPoint = shown;
  else if ("icon" in target) target.icon = shown ? StaticData.RED_POINT_PNG : undefined;
  else target.visible = shown;
}

function showsRedPoint(target: DisplayObject): boolean {
  if ("showRedPoint" in target) return Boolean(target.showRedPoint);
  return "icon" in target ? Boolean(target.icon) : target.visible;
}

const checks = new WeakMap<DisplayObject, () => unknown>();

/** Whether a bound dot has missed a change, as one does whose events are incomplete. Ask while the queue is empty. */
export function isRedPointStale(target: DisplayObject): boolean {
  const check = checks.get(target);
  return check !== undefined && Boolean(check()) !== showsRedPoint(target);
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
  checks.set(target, check);
  listenWhileAlive(target, [...GATE_EVENTS, ...events], DescriptorUtil.delayRedPoint(target, refresh));
  dotRounds.add(target, refresh);
  refresh();
  return refresh;
}

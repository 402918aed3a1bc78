import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { FunnyVo } from "../model/FunnyVo";
import { activityPageOf } from "./activityPages";
import { isAllowed, listedActivities } from "./listedActivities";

/** After which the dots of activities may have changed. */
export const ACTIVITY_EVENTS = [
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.CLICKFLAG,
  GEvent.FUNNY_FLG_TASK,
  GEvent.COMB_FUNNY_TASK,
  GEvent.EXCHANGE_ONCE_RED_POINT,
  GEvent.STAGE_BOX_UPDATE,
  GEvent.RED_ENVELOPES_UP,
  GEvent.GOODS_UPDATE,
  QVEvent.UPDATE_HOUR1,
];

/** Whether anything in an activity waits for the player: the dot of its tab. */
export function activityRedPoint(activity: FunnyVo): boolean {
  if (!isAllowed(activity)) return false;
  return activityPageOf(activity.type).redDot?.(activity) ?? activity.hasReceiveBag;
}

/** The dot of a button that leads to several activities. */
export const activitiesDot = (listed: () => readonly FunnyVo[]): RedDot => ({
  check: () => listed().some(activityRedPoint),
  causes: () => listed().flatMap((activity) => (activityRedPoint(activity) ? String(activity.id) : [])),
  events: ACTIVITY_EVENTS,
});

export const groupDot = (group: number): RedDot => activitiesDot(() => listedActivities(group));

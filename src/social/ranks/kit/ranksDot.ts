import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { DisplayObject } from "@/engine";
import { rankModeOf } from "../rankModes";

/** Whether one of the lists has something to claim: the reward of its last period, or what its mode tells of. */
export function ranksDot(...types: readonly string[]): RedDot {
  const dots = types.flatMap((type) => rankModeOf(type)?.redDot ?? []);
  return {
    check: () => types.some((type) => App.rank.getIsNeedOpen(type)) || dots.some(({ check }) => check()),
    events: [GEvent.RANK_LAST_PLACES, ...dots.flatMap(({ events }) => events)],
  };
}

/** For a button that leads to lists. */
export function bindRanksDot(button: DisplayObject, ...types: readonly string[]): void {
  const { check, events } = ranksDot(...types);
  bindRedPoint(button, check, events);
}

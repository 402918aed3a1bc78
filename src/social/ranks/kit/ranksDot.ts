import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import type { DisplayObject } from "@/engine";
import { rankModeOf } from "../rankModes";

/** Whether one of the lists has something to claim: the reward of its last period, or what its mode tells of. */
export const ranksDot = (...types: readonly string[]): RedDot =>
  anyDot({ check: () => types.some((type) => App.rank.getIsNeedOpen(type)), events: [GEvent.RANK_LAST_PLACES] }, () =>
    types.flatMap((type) => rankModeOf(type)?.redDot ?? []),
  );

/** For a button that leads to lists. */
export function bindRanksDot(button: DisplayObject, ...types: readonly string[]): void {
  const { check, events } = ranksDot(...types);
  bindRedPoint(button, check, events);
}

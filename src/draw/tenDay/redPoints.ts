/*
 * Gives the red dot check for a single ten-lantern draw, tied to its switch, and the events that
 * go with it. A missing offer counts as not affordable.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { LuckType } from "../shared/protocol";
import { TEN_DAY_SWITCH } from "./protocol";

export const TEN_DAY_EVENTS: readonly EventName[] = [GEvent.LOTTERY_SKGM, GEvent.GOODS_UPDATE];

export const tenDayChecks = {
  /** Whether the player can draw. */
  checkTenDayDrawRed: whileOpen(TEN_DAY_SWITCH, () => App.lottery.offer(LuckType.TenDay, 1)?.affordable ?? false),
};

/*
 * Holds the red-dot checks of the gods' space draw and the events that go with them. Each page has
 * a check of its own, and the last one joins the three for the whole screen.
 */
import { ifAllowed } from "@/activity/frame/listedActivities";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { GODS_LUCK } from "./protocol";

export const GODS_DRAW_EVENTS: readonly EventName[] = HELD_COUNT_EVENTS;
export const GODS_ACTIVITY_EVENTS: readonly EventName[] = ["FUNNY_USER_UPDATE", "FUNNY_TEMP_UPDATE"];

/** Whether a draw can be paid. */
export const checkGodsDrawRp = whileOpen(
  PlaneSwitch.GodsSpaceDraw,
  () => App.lottery.offer(GODS_LUCK, 1)?.affordable ?? false,
);
/**
 * A missing activity gives false. Here ifAllowed has its say first, just as it does when the frame
 * decides whether to show the charge tab.
 */
export const checkGodsChargeRp = () => ifAllowed(App.funny.getGsDrawChargeFunnyVo())?.hasReceiveBag ?? false;
export const checkGodsTreasureRp = () => App.funny.getGsDrawTreasureFunnyVo()?.hasReceiveBag ?? false;

/** Anything on the draw's screen. */
export const checkGodsDrawAllRp = whileOpen(
  PlaneSwitch.GodsSpaceDraw,
  () => checkGodsDrawRp() || checkGodsChargeRp() || checkGodsTreasureRp(),
);

import { ifAllowed } from "@/activity/frame/listedActivities";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { checkModelTargetRed } from "@/shop/target/targetPacks";
import { HARMONY_DRAW_SWITCH, HARMONY_LUCK, HARMONY_TARGETS } from "./protocol";

export const HARMONY_DRAW_EVENTS: readonly EventName[] = ["GOODS_UPDATE", "GOODPACKAGE_UPDATE", "POINT_CHANGE"];
export const HARMONY_ACTIVITY_EVENTS: readonly EventName[] = ["FUNNY_USER_UPDATE", "FUNNY_TEMP_UPDATE"];

/** Whether a draw can be paid, or a target pack can be had. */
export const checkHarmonyDrawRp = whileOpen(
  HARMONY_DRAW_SWITCH,
  () => (App.lottery.offer(HARMONY_LUCK, 1)?.affordable ?? false) || checkModelTargetRed(HARMONY_TARGETS),
);
export const checkHarmonyChargeRp = () => ifAllowed(App.funny.getHmDrawChargeFunnyVo())?.hasReceiveBag ?? false;
export const checkHarmonyTreasureRp = () => App.funny.getHmDrawTreasureFunnyVo()?.hasReceiveBag ?? false;

export const harmonyDrawDot = dotOfChecks(
  [checkHarmonyDrawRp, checkHarmonyChargeRp, checkHarmonyTreasureRp],
  [...HARMONY_DRAW_EVENTS, ...HARMONY_ACTIVITY_EVENTS],
);

export const harmonyDrawChecks = {
  checkHarmonyDrawAllRp: whileOpen(HARMONY_DRAW_SWITCH, harmonyDrawDot.check),
};

/*
 * Decides when the escort deserves a red point, working it out afresh from the model and the
 * server clock on each call, with no state of its own.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { MODE_SWITCHES, RoadMode } from "../road/protocol";
import { EscortCount } from "./protocol";
import { claimableStages, hasArrived } from "./rules";

/**
 * The second event is needed because a box arrives by the clock, without any push.
 */
export const ESCORT_EVENTS: readonly EventName[] = ["YAOCHI_INFO_UPDATE", "YAOCHI_BOX_POINT"];

/** Whether the player's own box is here, to be opened. */
export function hasArrivedBox(): boolean {
  const box = App.yaochi.getCurrMyBoxInfo();
  return box !== null && hasArrived(box, App.clock.serverSecond);
}

/** Whether the player could send a box now. */
const canSend = (): boolean => !App.yaochi.getCurrMyBoxInfo()?.et && App.yaochi.countOf(EscortCount.Escorts) > 0;

/**
 * With stages at 20, 40 and 60, a score of 50 and `stages` at 1, the first is already claimed and
 * stage 2 still counts.
 */
const hasStage = (): boolean => claimableStages(App.yaochi.yaochiInfo).length > 0;

export const escortChecks = {
  checkYaochiStage: hasStage,
  checkYaochiSend: canSend,
  checkYaochiPoint: whileOpen(
    MODE_SWITCHES[RoadMode.JadePool],
    () => hasArrivedBox() || canSend() || hasStage() || App.yaochi.yaochiInfo.unread,
  ),
};

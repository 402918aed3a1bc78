import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GConfig } from "@/core/GConfig";
import { OPENING_DONE } from "./script";

export function isOpeningDue(): boolean {
  return GConfig.TELL_STORIES && !App.playerVo.newbie && !App.handover.newbie;
}

/** Marks the player as past the opening, here and on the server. */
export function leaveOpening(): void {
  App.playerVo.newbie ||= OPENING_DONE;
  // The borrowed wings go with the flag.
  DispatcherManager.dispatch(GEvent.PLAYER_MODEL_CHANGE);
  report();
  // A report is dropped when the link stays down for long.
  DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, report);
}

function report(): void {
  CommonMsgProxy.newbieProgress(App.playerVo.newbie || OPENING_DONE);
}

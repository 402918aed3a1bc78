import type { ResultOpener } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { MapOutcome } from "@/world/map/protocol";

const STAYS_ON_MAP = false;

/** For a camp that goes on after a won floor: closing the frame does not leave the map, the controller does. */
export function floorOpener(win: PopupId, loss: PopupId = "ResultLoseFrame"): ResultOpener {
  return (outcome, result) => {
    const frame = outcome === MapOutcome.Win ? win : loss;
    void App.ui.showPopupByName(frame, [result, STAYS_ON_MAP]).then((popup) => {
      if (!popup) DispatcherManager.dispatch(GEvent.RESULT_CLOSE);
    });
  };
}

import { sceneSwitchSlot } from "@/core/guide/guideSlots";
import { App } from "../../App";
import { ActionType } from "./ActionQueueBase";
import { NextPopupAction } from "./NextPopupAction";

/** Shows a pop-up once no frame is open, and the name of a land just reached has been read. */
export class FuncOpenAction extends NextPopupAction {
  override readonly actionType = ActionType.OnMainScreen;

  /** The bars are faded out while a map's name is shown. */
  override beforeCheck(): boolean {
    const sceneIsCalm = sceneSwitchSlot.get()?.() ?? true;
    return sceneIsCalm && App.layer.barLayer.alpha === 1;
  }
}

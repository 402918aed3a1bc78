import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ActionQueueBase, ActionType } from "@/core/ui/actions/ActionQueueBase";

/** Shows a pass in its hall once the player is back on the main screen, and lasts until the hall is closed. */
export class FlgRewardAction extends ActionQueueBase<[passType: number]> {
  override readonly actionType = ActionType.OnMainScreen;

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.FU_LI_GUAN_CLOSED, this.overAction, this);
  }

  protected override execute(): void {
    const [type] = this.paramData;
    if (SwitchHelps.openNewFLG(undefined, type)) {
      DispatcherManager.addListener(GEvent.FU_LI_GUAN_CLOSED, this.overAction, this);
    } else {
      this.overAction();
    }
  }
}

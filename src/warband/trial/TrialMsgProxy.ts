import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { BandPush } from "../model/protocol";

/** The trial's run is kept with those of the fall-fairy dungeon. */
export class TrialMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(BandPush.trialLevel, (change) => {
      App.fallfairy.updateRun(change);
      DispatcherManager.dispatch(GEvent.BT_TRIAL_CAMP_UPDATE);
    });
  }
}

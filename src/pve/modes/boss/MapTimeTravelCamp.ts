import { CampaignMsgProxy } from "@/pve/campaign/CampaignMsgProxy";
import { ChaosMapView } from "../hud/ChaosMapView";
import { BossMapObiter } from "./BossMapObiter";

/** A boss against whom only the damage of a short time counts. */
export class MapTimeTravelCamp extends BossMapObiter {
  private readonly _rightView = new ChaosMapView();

  override startRun(): void {
    super.startRun();
    this._rightView.start();
  }

  override exit(): void {
    if (this._data) CampaignMsgProxy.sendExitCamp();
  }

  override dispose(): void {
    this._rightView.dispose();
    super.dispose();
  }
}

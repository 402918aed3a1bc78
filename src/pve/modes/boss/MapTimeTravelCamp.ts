import { CampaignMsgProxy } from "@/pve/campaign/CampaignMsgProxy";
import { ChaosMapView } from "../hud/ChaosMapView";
import { BossMapObiter, type BossMapOptions } from "./BossMapObiter";

/** A boss against whom only the damage of a short time counts. */
export class MapTimeTravelCamp extends BossMapObiter {
  protected override readonly exitQuestion: string = "damage_leave";
  private readonly _rightView: ChaosMapView;

  /** @param seconds How long the fight can last, if not as long as usual. */
  constructor(seconds?: number, options?: BossMapOptions) {
    super(options);
    this._rightView = new ChaosMapView(seconds);
  }

  override startRun(): void {
    super.startRun();
    // A boss that is introduced first has time until the first blow, and only then does the server tell the end.
    if (!this.options.introduces) this._rightView.start();
  }

  override exit(): void {
    if (this._data) CampaignMsgProxy.sendExitCamp();
  }

  override dispose(): void {
    this._rightView.dispose();
    super.dispose();
  }
}

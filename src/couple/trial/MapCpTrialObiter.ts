/*
 * Runs a trial map on top of the shared boss map. It adds the red thread between the couple and a
 * side panel that counts down from TRIAL_SECONDS once the run starts.
 */
import type { NodeVO } from "@/battle/maps/NodeVO";
import { CampaignMsgProxy } from "@/pve/campaign/CampaignMsgProxy";
import { BossMapObiter } from "@/pve/modes/boss/BossMapObiter";
import { RedThread } from "../bond/RedThread";
import { CpTrialMapView } from "./CpTrialMapView";
import { TRIAL_SECONDS } from "./protocol";

/** Whoever guards the trial, it shows itself as the flame of fate. */
const FLAME = "monster_yinyuanhuo";

export class MapCpTrialObiter extends BossMapObiter {
  protected override readonly exitQuestion = "463";
  private readonly sideView = new CpTrialMapView(TRIAL_SECONDS);

  constructor() {
    super({ panels: [(map) => new RedThread(map)] });
  }

  override startRun(): void {
    super.startRun();
    this.sideView.start();
  }

  override exit(): void {
    // The exit is only sent while the map has data.
    if (this._data) CampaignMsgProxy.sendExitCamp();
  }

  override dispose(): void {
    this.sideView.dispose();
    super.dispose();
  }

  protected override __bossNodesHandler(nodes: readonly NodeVO[]): void {
    // Changes the nodes themselves, before the base class handles them, so it already sees the
    // flame.
    for (const node of nodes) node.model = FLAME;
    super.__bossNodesHandler(nodes);
  }
}

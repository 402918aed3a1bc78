import { App } from "@/core/App";
import { ChallengeCampView } from "./ChallengeCampView";

/** The camps of one kind of god suits. Their floors open the suit's parts. */
export class ChallengeSuitCampView extends ChallengeCampView {
  protected override readonly warnsFrom = 0;

  protected override recordIndex(index: number): void {
    App.campaign.suitCampIndex = index;
    App.campaign.suitCampType = this.family.kind;
  }
}

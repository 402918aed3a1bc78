import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { SeatRewardsView } from "@/pvp/skyPalace/seats/views/rewardPreviews";
import { SCUFFLE_SWITCH } from "../protocol";
import { SHOWN_REWARDS } from "../rules";

/** What the scuffle gives, and what it takes to be let in. */
export class LxWarPreView extends SeatRewardsView {
  constructor() {
    super("LxWarPreView", SHOWN_REWARDS, 2);
  }

  protected override initData(): void {
    super.initData();
    this.parts.descTxt.richText = PrivilegeHelp.getCondDescByType(SCUFFLE_SWITCH);
  }
}

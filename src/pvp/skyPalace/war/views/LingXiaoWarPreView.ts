import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { SeatRewardsView } from "../../seats/views/rewardPreviews";
import { WAR_SWITCH } from "../protocol";
import { WAR_REWARDS } from "../rules";

/** What the war gives, and what it takes to be let in. */
export class LingXiaoWarPreView extends SeatRewardsView {
  constructor() {
    super("LingXiaoWarPreView", WAR_REWARDS.shown, 2);
  }

  protected override initData(): void {
    super.initData();
    this.parts.descTxt.richText = PrivilegeHelp.getCondDescByType(WAR_SWITCH);
  }
}

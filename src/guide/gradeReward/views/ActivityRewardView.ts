/*
 * Shows the gift for activating a growth item and claims it on a tap. preData splits its
 * arguments: master type and quality choose the goods to display, while master type and son type
 * are kept for the request.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { footer, insetPanel, primaryButton } from "@/widgets/theme";
import { GradeRewardRequest } from "../protocol";
import { activationGift } from "../rules";

const activityRewardSkin = skin("ActivityRewardView", () => {
  const rewards = rewardStrip();
  const getBtn = primaryButton("CP34");
  const frameGroup = popGroup("activityReward", insetPanel(rewards), footer(getBtn));
  return { root: frameGroup, parts: { frameGroup, rewards, getBtn } };
});

/** The reward for activating a growth item of some quality. */
export class ActivityRewardView extends BasePopFrame<PartsOf<typeof activityRewardSkin>> {
  /**
   * Set by preData before the button can be of use; the zeros are just a start value.
   */
  private item = { masterType: 0, sonType: 0 };

  constructor() {
    super("ActivityRewardView", activityRewardSkin);
  }

  override preData(masterType: number, sonType: number, quality: number): void {
    this.item = { masterType, sonType };
    // Quality serves this preview alone and isn't sent. Master type 3 with quality 5 looks up the
    // key 310_3_5.
    this.parts.rewards.goods = activationGift(masterType, quality);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.getBtn, this.claim);
    // Closing by this event sends no claim.
    this.addGevent(GEvent.CLOSE_TIPSPP, this.dispose);
  }

  private claim(): void {
    // The first argument of this request is typed as null, so the two types follow it as second
    // and third.
    App.socket.sendArgs(GradeRewardRequest.claim, null, this.item.masterType, this.item.sonType);
    this.dispose();
  }
}

/*
 * Shows two teaser pictures, a countdown and the gift for the coming version. `initData` fills the
 * parts that stay the same and ties the box to `claim`, while `updateBox` draws what can change. A
 * tap only sends a request; the box is redrawn when one of the two activity events arrives.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { image, type PartsOf, row, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { ClaimState } from "@/widgets/kit/claimState";
import { insetPanel, page, sectionHeading, spacing } from "@/widgets/theme";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";

const TEASER = { width: 500, height: 236, alignSelf: "center" } as const;

const newVersionSkin = skin("NewVersionView", () => {
  const teasers = [1, 2].map((place) => image(`preheat_bg${place}_jpg`, TEASER));
  const rewards = rewardStrip();
  const boxBtn = awardBox();
  const updateTimeTxt = countdown("version_opens_in", { endedKey: "public035", textAlign: "center" });
  const gift = row({ gap: spacing.lg, justify: "center" }, boxBtn, rewards);
  const root = page(...teasers, updateTimeTxt, insetPanel(sectionHeading("version_gift"), gift));
  return { root, parts: { rewards, boxBtn, updateTimeTxt } };
});

/** What the next version brings, and a gift for waiting. */
export class NewVersionView extends BaseUI<PartsOf<typeof newVersionSkin>> {
  /**
   * Taken once, when the view is built. It is undefined without a record or with an empty
   * `bagList`; the strip then gets no goods and `claim` returns at once.
   */
  private readonly gift = App.funny.getNewVersionGiftFunnyVo()?.bagList[0];

  constructor() {
    super("NewVersionView", newVersionSkin);
  }

  protected override initData(): void {
    this.parts.rewards.goods = this.gift?.rewardGoodsList;
    this.parts.updateTimeTxt.endSecond = this.gift?.activity.showEnd;
    this.onTap(this.parts.boxBtn, this.claim);
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateBox);
    this.updateBox();
  }

  /**
   * Uses the same check as the tab's red dot, so the box and the dot agree. There are just two
   * looks: whatever is not due is drawn as claimed.
   */
  private updateBox(): void {
    const isDue = RedPointUtils.checkNewVersionDailyRed();
    this.parts.rewards.claimed = !isDue;
    this.parts.boxBtn.state = isDue ? ClaimState.Claimable : ClaimState.Claimed;
  }

  /**
   * `haveGet` alone decides: at 0 the id of the gift is sent, from 1 on the player sees a tip and
   * no request leaves.
   */
  private claim(): void {
    if (!this.gift) return;
    if (this.gift.haveGet > 0) showTip("family132");
    else FunnyMsgProxy.sendReceiveReward(this.gift.id);
  }
}

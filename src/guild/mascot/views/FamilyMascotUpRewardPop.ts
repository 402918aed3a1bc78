/*
 * Shows the rewards of two activities, the mascot's main one and the one for its grades, as a
 * single sorted list. The frame draws once when its data is set up and again on either update
 * event, each time reading both activities afresh from App.fm.
 */
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { FunnyBagItem } from "@/activity/tiers/views/FunnyBagItem";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { hint, spacing } from "@/widgets/theme";

const HEIGHT = 560;

class FamilyMascotUpRewardItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    return {
      ...super.entryOf(tier),
      progress: [tier.haveFinish, tier.totalFinish],
      // Replaces the claim of the base entry, so that the reward is asked for by the mascot's own
      // message with the tier's id.
      claim: () => FunnyMsgProxy.sendFamilyMascot(tier.id),
    };
  }
}

const rewardSkin = skin("FamilyMascotUpRewardPop", () => {
  const itemGroup = list({ renderer: FamilyMascotUpRewardItem, gap: spacing.sm });
  const frameGroup = popGroup("fm_rewards", hint("fm_rewards_hint"), scroller({ height: HEIGHT }, itemGroup));
  return { root: frameGroup, parts: { frameGroup, itemGroup } };
});

/** What members are given as the mascot passes its stages and grades. */
export class FamilyMascotUpRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("FamilyMascotUpRewardPop", rewardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { getMainVo: main, getUpGradeRewardVo: grades } = App.fm;
    // Either activity may be absent and then adds no rows. The spread builds a new array, so
    // joining and sorting leave both bag lists as they were.
    const tiers = [...(main?.bagList ?? []), ...(grades?.bagList ?? [])];
    this.parts.itemGroup.items = tiers.toSorted(App.funny.bagListSortFunc);
  }
}

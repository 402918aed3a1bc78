import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseClaimRow, type ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { linkedActivity } from "../weekEntries";

/** An activity of the week, what it gives, and the way there. */
class WeekEnterItem extends BaseClaimRow<FunnyBagVo> {
  protected entryOf(tier: FunnyBagVo): ClaimEntry {
    const activity = linkedActivity(tier);
    const go = () => activity && SwitchHelps.openFunnyFrame(activity.p5, activity.type);
    const rewards = tier.rewardList.length > 0 ? tier.rewardGoodsList : activity?.bagList[0]?.rewardGoodsList;
    return { state: ClaimState.Unreached, title: activity?.describe ?? "", rewards, go, claim: go };
  }
}

/** What runs this week. An activity that does not run in the named group is left out. */
export class WeekEnterView extends FunnyBagView {
  constructor() {
    super("WeekEnterView", WeekEnterItem);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList.filter(linkedActivity);
  }
}

import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { GO_TEXT } from "@/widgets/kit/ClaimButton.skin";
import { BaseClaimRow, type ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";
import { activityRedPoint } from "../../frame/activityRedPoint";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { roadOf } from "../../tiers/tierEntry";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { linkedActivity } from "../weekEntries";

/** An activity of the week, what it gives, and the way there, with a dot while something waits. */
class WeekEnterItem extends BaseClaimRow<FunnyBagVo> {
  protected entryOf(tier: FunnyBagVo): ClaimEntry {
    const activity = linkedActivity(tier);
    const go = () => activity && SwitchHelps.openFunnyFrame(activity.p5, activity.type);
    const rewards = tier.rewardList.length > 0 ? tier.rewardGoodsList : activity?.bagList[0]?.rewardGoodsList;
    const state = activity && activityRedPoint(activity) ? ClaimState.Claimable : ClaimState.Unreached;
    return {
      state,
      title: activity?.describe ?? "",
      rewards,
      go,
      reason: activity && roadOf(activity.type).reason,
      claimKey: GO_TEXT,
      claim: go,
      asksFirst: true,
    };
  }

  /** One that only lingers is left for what it still owes. */
  protected override closedBy(tier: FunnyBagVo): string | undefined {
    return linkedActivity(tier)?.isProcessing === false ? Language.getString("time_over") : undefined;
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

import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { TierStatus } from "../../model/protocol";
import { FunnyBagItem } from "./FunnyBagItem";
import { FunnyBagView } from "./FunnyBagView";

/** A tier that asks for an amount paid. What has been reached can be claimed, whatever the status says. */
class SouthRechargeItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const needed = tier.getConditionInfo()?.value ?? 0;
    const isReached = tier.haveFinish >= needed;
    const color = cssColor(isReached ? colors.gain : colors.warning);
    return {
      ...super.entryOf(tier),
      title: needed
        ? Language.getString("wealth15", needed, color, tier.haveFinish, needed)
        : Language.getString("funny106"),
      progress: undefined,
      state: claimStateOf(isReached, tier.status === TierStatus.Claimed),
    };
  }
}

/** The page of activities whose tiers ask for amounts paid. */
export class RechargeTiersView extends FunnyBagView {
  constructor() {
    super("RechargeTiersView", SouthRechargeItem);
  }
}

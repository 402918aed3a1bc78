import { Language } from "@/core/text/Language";
import { BaseClaimRow, type ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { outlastsCount, tierEntry } from "../tierEntry";

/** The row of an activity's tier. A subclass spreads `super.entryOf(tier)` and replaces what differs. */
export class FunnyBagItem extends BaseClaimRow<FunnyBagVo> {
  protected entryOf(tier: FunnyBagVo): ClaimEntry {
    return tierEntry(tier);
  }

  /** An activity that only lingers counts nothing any more, so nobody should still be sent to pay for it. */
  protected override closedBy(tier: FunnyBagVo): string | undefined {
    const isOpen = tier.activity.isProcessing || tier.haveFinish >= tier.totalFinish || outlastsCount(tier);
    return isOpen ? undefined : Language.getString("time_over");
  }
}

import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

const CLAIM_KEYS = {
  [TierStatus.Unmet]: "activity_buy",
  [TierStatus.Claimable]: undefined,
  [TierStatus.Claimed]: "red_envelopes47",
};

/** A tier is bought, then its goods are taken, and last its money is paid out. */
class DirectCashItem extends FunnyBagItem {
  protected override initEvent(): void {
    this.refreshOn([GEvent.RED_ENVELOPES_UP]);
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const isPaidOut = Boolean(App.redEnvelopes.redEnvelopesInfo[`el_${tier.id}`]);
    const isOpen = tier.status !== TierStatus.Unmet || tier.activity.isProcessing;
    return {
      ...super.entryOf(tier),
      title: Language.getString("cash_tier", tier.getConditionInfo()?.value ?? 0),
      state: claimStateOf(isOpen, isPaidOut),
      claimKey: CLAIM_KEYS[tier.status],
      sold: tier.status === TierStatus.Unmet,
      asksFirst: true,
      claim: () => PlayerMsgProxy.sendDirectCrash(tier),
    };
  }
}

/** Packs that pay back what they cost. */
export class DirectCashView extends FunnyBagView {
  constructor() {
    super("DirectCashView", DirectCashItem);
  }

  /** A pack keeps its place, as its button is tapped three times. */
  protected override tiersOf(activity: FunnyVo): FunnyBagVo[] {
    return super.tiersOf(activity).sort(App.funny.defaultSort);
  }
}

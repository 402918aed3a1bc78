/*
 * Shows one offer of rewards with a button to claim it. The opener passes in the note, the goods,
 * the claim state and the claim action, so the window needs no knowledge of what it is claiming.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import type { Rewards } from "@/widgets/items/RewardStrip";
import type { Claim } from "@/widgets/kit/ClaimButton";
import { claimBoxPopSkin } from "./ClaimBoxPop.skin";

export interface BoxOffer extends Claim {
  /** What it takes, as rich text. */
  note: string;
  rewards: Rewards;
}

/** What a reward box holds. Claiming it closes the window. */
export class ClaimBoxPop extends BasePopFrame<PartsOf<typeof claimBoxPopSkin>> {
  constructor() {
    super("ClaimBoxPop", claimBoxPopSkin);
  }

  override preData(offer: BoxOffer): void {
    const { noteLab, rewards, action } = this.parts;
    noteLab.richText = offer.note;
    rewards.goods = offer.rewards;
    action.show({
      state: offer.state,
      // The window closes right after the call without waiting for a reply, so the result has to
      // show in the view behind it.
      claim: () => {
        offer.claim();
        this.dispose();
      },
    });
  }
}

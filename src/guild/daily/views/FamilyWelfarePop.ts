/*
 * Shows the guild's daily gift and lets the player claim it once. The guild's level decides the
 * goods, and the player's fmdr flag decides between the button and the claimed stamp. Both are
 * read again at each of the two events.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel, primaryButton, stamp } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { DailyOp } from "../protocol";
import { welfareOf } from "../rules";

const welfareSkin = skin("FamilyWelfarePop", () => {
  const rewards = rewardStrip();
  const claimBtn = primaryButton("104");
  const claimedMark = stamp("family_claimed");
  const frameGroup = popGroup(
    "family131",
    bodyText("family130", { textAlign: "center" }),
    insetPanel(rewards),
    footer(claimBtn, claimedMark),
  );
  return { root: frameGroup, parts: { frameGroup, rewards, claimBtn, claimedMark } };
});

/** What the guild gives each member every day. */
export class FamilyWelfarePop extends BasePopFrame<PartsOf<typeof welfareSkin>> {
  constructor() {
    super("FamilyWelfarePop", welfareSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.claimBtn, this.claim);
    this.refreshOn([GEvent.FAMILY_INFO, GEvent.FAMILY_WELFARE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { rewards, claimBtn, claimedMark } = this.parts;
    // A level that is not known yet counts as 1, so the strip has goods to show from the start.
    rewards.goods = welfareOf(App.family.familyInfo.g ?? 1);
    claimBtn.visible = !App.playerVo.fmdr;
    // Derived from the button, so exactly one of the two is visible.
    claimedMark.visible = !claimBtn.visible;
  }

  private claim(): void {
    // Asked again at the tap, because the flag can have changed since the button was last drawn.
    if (App.playerVo.fmdr) {
      showTip("family152");
      return;
    }
    FamilyMsgProxy.sendFamily(DailyOp.Welfare);
    // Closes without waiting for an answer, which also keeps a second tap from sending the claim
    // twice.
    this.dispose();
  }
}

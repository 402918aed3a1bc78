/*
 * Shows what the guild's box holds and whether the player can claim it. A tap on the button only
 * sends the request; the popup changes when `FAMILY_KILL_DEVIL` is raised and `updateView` reads
 * `warInfo.kd` again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, hint, primaryButton, RED_DOT, stamp } from "@/widgets/theme";
import { FamilyKillDevilMsgProxy } from "../FamilyKillDevilMsgProxy";
import { BoxState, DevilOp } from "../protocol";
import { DEVIL_PRIZE } from "../rules";

const boxSkin = skin("FamilyKillDevilBoxPop", () => {
  const itemGroup = rewardStrip();
  // Hint, button and stamp are all built into the footer, and `updateView` leaves the one visible
  // that fits the state.
  const emptyTxt = hint("fkd_19", { textAlign: "center" });
  const claimBtn = primaryButton("104", { icon: RED_DOT });
  const claimedImg = stamp("claim_taken", "jade");
  const frameGroup = popGroup(
    "fkd_7",
    bodyText("fkd_5", { textAlign: "center" }),
    itemGroup,
    footer(emptyTxt, claimBtn, claimedImg),
  );
  return { root: frameGroup, parts: { frameGroup, itemGroup, emptyTxt, claimBtn, claimedImg } };
});

/** The box that the guild earns with its first demon of a hunt. */
export class FamilyKillDevilBoxPop extends BasePopFrame<PartsOf<typeof boxSkin>> {
  constructor() {
    super("FamilyKillDevilBoxPop", boxSkin);
  }

  protected override initData(): void {
    // The contents do not depend on the state of the box, so they are set once and left out of the
    // refresh.
    this.parts.itemGroup.goods = previewGoods(DEVIL_PRIZE.box);
    this.onTap(this.parts.claimBtn, () => FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.ClaimBox));
    this.refreshOn([GEvent.FAMILY_KILL_DEVIL], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { emptyTxt, claimBtn, claimedImg } = this.parts;
    // Without this default a missing `kd` would match none of the three comparisons, and the
    // footer would be empty.
    const { kd = BoxState.None } = App.fkd.warInfo;
    emptyTxt.visible = kd === BoxState.None;
    claimBtn.visible = kd === BoxState.Claimable;
    claimedImg.visible = kd === BoxState.Claimed;
  }
}

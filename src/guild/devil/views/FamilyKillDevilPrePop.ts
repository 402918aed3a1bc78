/*
 * Shows the pay for felled demons that the player has not claimed yet. `updateView` takes the
 * number from `warInfo.kill`, and one request without a number claims the pay. The next
 * `FAMILY_KILL_DEVIL` redraws the popup.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, hint, primaryButton, RED_DOT } from "@/widgets/theme";
import { FamilyKillDevilMsgProxy } from "../FamilyKillDevilMsgProxy";
import { DevilOp } from "../protocol";
import { killRewards } from "../rules";

const killSkin = skin("FamilyKillDevilPrePop", () => {
  const countTxt = bodyText({ textAlign: "center" });
  const itemGroup = rewardStrip();
  const emptyTxt = hint("fkd_16", { textAlign: "center" });
  const claimBtn = primaryButton("104", { icon: RED_DOT });
  const frameGroup = popGroup(
    "107",
    bodyText("fkd_8", { textAlign: "center" }),
    countTxt,
    itemGroup,
    footer(emptyTxt, claimBtn),
  );
  return { root: frameGroup, parts: { frameGroup, countTxt, itemGroup, emptyTxt, claimBtn } };
});

/** What the player is paid for the demons that his guild has felled. */
export class FamilyKillDevilPrePop extends BasePopFrame<PartsOf<typeof killSkin>> {
  constructor() {
    super("FamilyKillDevilPrePop", killSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.claimBtn, () => FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.ClaimKills));
    this.refreshOn([GEvent.FAMILY_KILL_DEVIL], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { countTxt, itemGroup, emptyTxt, claimBtn } = this.parts;
    const { kill = 0 } = App.fkd.warInfo;
    // Without any kills the popup previews one demon, and `kill || 1` has to agree with the same
    // rule in `killRewards`. A count of 3 shows 3 and three times the goods; 0 shows 1 and the
    // goods once, with the hint in place of the button.
    countTxt.richText = Language.getString("fkd_6", kill || 1);
    itemGroup.goods = killRewards(kill);
    emptyTxt.visible = kill === 0;
    claimBtn.visible = kill > 0;
  }
}

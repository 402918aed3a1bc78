/*
 * Shows the player's box on its way or arrived, with what is left of its goods, and sends the
 * claim. Its picture, countdown, goods and button are all set in updateView, from the box as the
 * manager holds it. The same test for arrival decides whether the button shows, whether it has a
 * red point and whether a tap counts.
 */
import { skeletonAt } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, footer, primaryButton } from "@/widgets/theme";
import { escortArt } from "../escortArt";
import { EscortOp } from "../protocol";
import { ESCORT_EVENTS, hasArrivedBox } from "../redPoints";
import { leftAfter, starGoods } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";

const rewardSkin = skin("YaoChiRewardPop", () => {
  const boxImg = image("", { ...CENTER, width: 150, height: 150 });
  const stage = group({ height: 260 }, skeletonAt(BonesData.DIRECTBUY_BONESRC, CENTER), boxImg);
  // Counts down to the endSecond that updateView sets, and has a text of its own for the time
  // after.
  const timeTxt = countdown("escort_arrives", { textAlign: "center", endedKey: "yaochi11" });
  const rewards = rewardStrip();
  const claimBtn = primaryButton("104");
  const frameGroup = popGroup(
    "escort_box",
    stage,
    timeTxt,
    rewards,
    bodyText("escort_share", { textAlign: "center" }),
    footer(claimBtn),
  );
  return { root: frameGroup, parts: { frameGroup, boxImg, timeTxt, rewards, claimBtn } };
});

/** The player's own box: what is still in it, and the claim once it has arrived. */
export class YaoChiRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("YaoChiRewardPop", rewardSkin);
  }

  protected override initData(): void {
    const { boxImg, claimBtn } = this.parts;
    TweenPlugin.showFloatTween(boxImg);
    this.onTap(claimBtn, () => {
      // Asked again at the tap, so no claim goes out for a box that is not there.
      if (!hasArrivedBox()) return;
      YaoChiMsgProxy.sendYaochi(EscortOp.Claim);
      // Closes at once, without waiting for the answer to the claim.
      this.dispose();
    });
    bindRedPoint(claimBtn, hasArrivedBox, ESCORT_EVENTS);
    this.refreshOn([GEvent.YAOCHI_INFO_UPDATE, GEvent.YAOCHI_BOX_POINT], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { boxImg, timeTxt, rewards, claimBtn } = this.parts;
    const box = App.yaochi.getCurrMyBoxInfo();
    // Without a box, or with one that has not been sent, what was drawn last stays as it is.
    if (!box?.et) return;
    boxImg.source = escortArt.box(box.qua);
    timeTxt.endSecond = box.et;
    // The order matters: what robbers took is subtracted from the full goods first, and the
    // privilege is then applied to the remainder.
    rewards.goods = App.fairyroad.withPrivilege(leftAfter(previewGoods(starGoods(box.qua)), box.robbed));
    claimBtn.visible = hasArrivedBox();
  }
}

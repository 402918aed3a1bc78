/*
 * A pop-up that shows a few missed goods and has one button leading to the retrieve screen. The
 * goods are read from `App.retrieve` in initData, and nothing here listens for RETRIEVE_UPDATE, so
 * a later push does not refresh them.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel, popBanner, primaryButton } from "@/widgets/theme";
import { RETRIEVE_NOTICE } from "../retrieveArt";

const retrieveTipSkin = skin("RetrieveTipPop", () => {
  const rewards = rewardStrip();
  const challengeBtn = primaryButton("retrieve_3");
  const message = bodyText("retrieve_1", { textAlign: "center" });
  const frameGroup = popGroup(
    "retrieve_2",
    popBanner(RETRIEVE_NOTICE),
    message,
    insetPanel(rewards),
    footer(challengeBtn),
  );
  return { root: frameGroup, parts: { frameGroup, rewards, challengeBtn } };
});

/** Tells of missed rewards, and leads to them. */
export class RetrieveTipPop extends BasePopFrame<PartsOf<typeof retrieveTipSkin>> {
  constructor() {
    super("RetrieveTipPop", retrieveTipSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.challengeBtn, this.__challengeBtnHandler);
  }

  protected override initData(): void {
    // At most four goods, with lower types first: if type 1 has three and type 2 has two, only the
    // best of type 2 is shown.
    this.parts.rewards.goods = App.retrieve.getTipsPopGoodsInfo();
  }

  private __challengeBtnHandler(): void {
    // Closes first, so that the pop-up is not left lying over the screen that it opens.
    this.dispose();
    SwitchHelps.openRetrieve();
  }
}

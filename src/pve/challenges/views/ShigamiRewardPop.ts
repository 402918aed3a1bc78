/*
 * Popup with a strip of goods above a line of progress text. The caller passes both through
 * preData(), already prepared, so nothing about the chapter is worked out here.
 */
import type { GoodsAmount } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel } from "@/widgets/theme";

const rewardPopSkin = skin("ShigamiRewardPop", () => {
  const goodsList = rewardStrip();
  const infoTxt = bodyText({ textAlign: "center" });
  const frameGroup = popGroup("challenge_chapter_reward", insetPanel(goodsList), footer(infoTxt));
  return { root: frameGroup, parts: { frameGroup, goodsList, infoTxt } };
});

/** What a chapter will give, and how far the player is. */
export class ShigamiRewardPop extends BasePopFrame<PartsOf<typeof rewardPopSkin>> {
  constructor() {
    super("ShigamiRewardPop", rewardPopSkin);
  }

  override preData(goods: readonly GoodsAmount[], progress: string): void {
    this.parts.goodsList.goods = goods;
    this.setGetInfo(progress);
  }

  /**
   * Set as rich text, so markup in the language string takes effect. It can replace the line
   * without touching the goods.
   */
  setGetInfo(progress: string): void {
    this.parts.infoTxt.richText = progress;
  }
}

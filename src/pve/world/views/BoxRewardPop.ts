/*
 * Pop-up with the contents of one reward box. preData fills it for a box and the player's
 * progress, showing the condition, the claim button or the claimed stamp; a tap on the button then
 * uses the type and target that were kept.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, colors, cssColor, footer, insetPanel, primaryButton, RED_DOT, stamp } from "@/widgets/theme";
import { CHAPTER_BOX } from "../protocol";
import { boxPreviewKey } from "../rules";
import { WorldMsgProxy } from "../WorldMsgProxy";

const boxRewardPopSkin = skin("BoxRewardPop", () => {
  const goodsList = rewardStrip();
  const condTxt = bodyText({ textAlign: "center" });
  const getBtn = primaryButton("104", { icon: RED_DOT });
  const gotImg = stamp("world_box_claimed");
  const frameGroup = popGroup("107", insetPanel(goodsList), footer(condTxt, getBtn, gotImg));
  return { root: frameGroup, parts: { frameGroup, goodsList, condTxt, getBtn, gotImg } };
});

/** What a box holds, and its claim. */
export class BoxRewardPop extends BasePopFrame<PartsOf<typeof boxRewardPopSkin>> {
  private boxType = 0;
  private target = 0;

  constructor() {
    super("BoxRewardPop", boxRewardPopSkin);
  }

  /**
   * Without a preId the goods are looked up by type and target: a chapter box for 40 gives
   * "309_40".
   */
  override preData(boxType: number, target: number, pro: number, preId = boxPreviewKey(target, boxType)): void {
    const { goodsList, condTxt, getBtn, gotImg } = this.parts;
    this.boxType = boxType;
    this.target = target;
    const isReached = pro >= target;
    const condition = boxType === CHAPTER_BOX ? Language.getString("box02", target) : "";
    const color = cssColor(isReached ? colors.gain : colors.warning);
    goodsList.goods = App.goods.getGoodsListByPreId(preId);
    condTxt.set({ visible: !isReached, richText: Language.getString("box01", condition, color, pro, target) });
    gotImg.visible = isReached && App.world.receiveList.includes(target);
    // Just one of the three shows: for target 40, progress 38 gives the condition, 40 the button,
    // and 40 with the target in receiveList the stamp.
    getBtn.visible = isReached && !gotImg.visible;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.getBtn, () => {
      // The claim is sent for chapter boxes alone; the pop-up closes without waiting for an
      // answer.
      if (this.boxType === CHAPTER_BOX) WorldMsgProxy.sendWorldChapterBox(this.target);
      this.dispose();
    });
  }
}

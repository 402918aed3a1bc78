/*
 * Shows one reward of a score track as an item icon, with the score it needs underneath. The data
 * pairs a tier with the player's score, and dataChanged derives from them whether the tier is
 * reached and whether it is claimed. The red dot then doubles as state: a tap reads it to choose
 * between claiming and showing the item's tips.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { isClaimedOut } from "@/activity/model/rules";
import { column, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, ONE_LINE, redDot, tick, valueText } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";

export interface ScoreNode {
  tier: FunnyBagVo;
  score: number;
}

const SIDE = 68;

const nodeSkin = skin("ScoreNodeItem", () => {
  const item = goodsItem({ size: SIDE });
  const proLab = valueText(ONE_LINE);
  const redPoint = redDot();
  const getImg = tick({ right: 2, bottom: 2, visible: false });
  item.addChild(getImg);
  item.addChild(redPoint);
  return { root: column({ align: "center", gap: 2 }, item, proLab), parts: { item, proLab, redPoint, getImg } };
});

/** A reward on the track of an activity's score. A tap claims it, or tells what it is. */
export class ScoreNodeItem extends BaseItemRenderer<ScoreNode, PartsOf<typeof nodeSkin>> {
  constructor() {
    super(nodeSkin);
    this.parts.item.longTouchShowTips = true;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.item, () => this.tapped());
  }

  /**
   * Three looks come out of two flags. For a tier that needs 40, a score of 30 gives a grey icon
   * without a dot; 50 gives a coloured icon with the dot; once claimed, the icon is grey again,
   * now with the tick.
   */
  protected override dataChanged({ tier, score }: ScoreNode): void {
    const { item, proLab, redPoint, getImg } = this.parts;
    const isReached = score >= tier.totalFinish;
    const isClaimed = isClaimedOut(tier);
    // A tier may list several goods, but the icon has room for the first; an empty list clears it.
    item.data = tier.rewardGoodsList[0] ?? null;
    item.gray = isClaimed || !isReached;
    proLab.text = String(tier.totalFinish);
    proLab.textColor = isReached ? colors.gain : colors.textSoft;
    redPoint.visible = isReached && !isClaimed;
    getImg.visible = isClaimed;
  }

  private tapped(): void {
    if (!this.data) return;
    // The dot is visible exactly when the tier is reached and unclaimed, so the tap follows what
    // the player sees.
    if (this.parts.redPoint.visible) FunnyMsgProxy.sendReceiveReward(this.data.tier.id);
    else TipsManager.instance.show(this.parts.item.data);
  }
}

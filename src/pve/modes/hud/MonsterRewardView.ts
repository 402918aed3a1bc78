/*
 * Shows the goods gathered in App.campaign.monsterRewardArr as tiles, five to a row, or a hint
 * while there are none. An open frame keeps up with new spoils through the MONSTER_REWARD_UPDATW
 * event. Both the button and leaving the scene end it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { footer, hint, primaryButton, spacing } from "@/widgets/theme";

const monsterRewardSkin = skin("MonsterRewardView", () => {
  const goodsList = tileList({ renderer: GoodsItemRenderer, columns: 5, gap: spacing.sm });
  const emptyTxt = hint("monster_no_spoils", { textAlign: "center" });
  const sureBtn = primaryButton("7");
  // The frame grows with its tiles up to a height of 280, and beyond that they scroll.
  const frameGroup = popGroup("campaign28", emptyTxt, scroller({ maxHeight: 280 }, goodsList), footer(sureBtn));
  return { root: frameGroup, parts: { frameGroup, goodsList, emptyTxt, sureBtn } };
});

/** All that has been won on the present map so far. */
export class MonsterRewardView extends BasePopFrame<PartsOf<typeof monsterRewardSkin>> {
  constructor() {
    super("MonsterRewardView", monsterRewardSkin);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MONSTER_REWARD_UPDATW, this.updateView);
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    this.onTap(this.parts.sureBtn, this.__closeBtnHandler);
  }

  protected override initData(): void {
    // Spoils won before the frame opened are shown at once, without waiting for the next event.
    this.updateView();
  }

  private updateView(): void {
    const goods = App.campaign.monsterRewardArr;
    this.parts.emptyTxt.visible = goods.length === 0;
    // The tiles are built from the whole collection each time, not just from what has been added.
    if (goods.length > 0) this.parts.goodsList.items = GoodsInfo.listOf(goods);
  }
}

/*
 * Shows the great reward of one shop level in one of three positions: below, at or above the level
 * the player has reached. The reached level is read from the activity in `App.funny` at each
 * `dataChanged`, not kept here. A new level therefore shows only once the cell gets its data
 * again.
 */
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, slotHighlight, tick } from "@/widgets/theme";
import { levelOf } from "../shopRules";

const SIZE = 72;
/** How far the present level stands out above the others. */
const RAISED = -10;
const MARK = { horizontalCenter: 0, verticalCenter: 0, width: 30, height: 30 };

const bigRewardSkin = skin("SouthRelicBigRewardItem", () => {
  const item = goodsItem({ size: SIZE });
  const chosenImg = slotHighlight({ left: -4, right: -4, top: -4, bottom: -4 });
  const lockImg = lock(MARK);
  const gotImg = tick(MARK);
  const levelTxt = caption({ ...ONE_LINE, textAlign: "center" });
  const cell = group({ width: SIZE, height: SIZE }, item, chosenImg, lockImg, gotImg);
  return {
    root: column({ width: SIZE, gap: 2 }, cell, levelTxt),
    parts: { cell, item, chosenImg, lockImg, gotImg, levelTxt },
  };
});

/** The great reward of a level of the shop. */
export class SouthRelicBigRewardItem extends BaseItemRenderer<FunnyBagVo, PartsOf<typeof bigRewardSkin>> {
  constructor() {
    super(bigRewardSkin);
  }

  protected override dataChanged(tier: FunnyBagVo): void {
    const { cell, item, chosenImg, lockImg, gotImg, levelTxt } = this.parts;
    const level = levelOf(tier);
    // Without the activity, level 1 counts as the present one.
    const current = App.funny.southRelicVo?.p2 ?? 1;
    const isTaken = tier.status === TierStatus.Claimed;
    // With `current` at 3, an unclaimed reward of level 2 keeps its colours, while one of level 4
    // is gray and locked.
    item.set({ data: tier.rewardGoodsList[0], gray: isTaken || level > current });
    // Only the cell moves, not the caption below it; the 0 puts back a cell that was raised for an
    // earlier tier.
    cell.shiftY = level === current ? RAISED : 0;
    chosenImg.visible = level === current;
    lockImg.visible = level > current;
    gotImg.visible = isTaken;
    levelTxt.text = Language.getString("southrelic3", level);
  }
}

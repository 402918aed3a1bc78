/*
 * Shows one treasury slot as a goods icon on a shelf, with a count of drops below it and a stamp
 * once it is used up. The skin builds the parts once, and dataChanged fills them from the slot's
 * VO. Both lists of the treasury view use this renderer, so a change of its cell size reaches the
 * great prizes as well as the ordinary ones.
 */
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { CENTER, FILL, group, ItemRenderer, image, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, ONE_LINE, stamp } from "@/widgets/theme";
import type { CrossArenaTreasuryVO } from "../TreasuryManager";
import { treasuryPicture } from "../treasuryArt";

const CELL = { width: 92, height: 118 };

const itemSkin = skin("CrossArenaTreasuryItem", () => {
  const shelfImg = image(FILL);
  const goodsView = goodsItem({ size: 66, horizontalCenter: 0, top: 12 });
  const leftTxt = caption({
    ...ONE_LINE,
    horizontalCenter: 0,
    bottom: 10,
    width: CELL.width - 12,
    textAlign: "center",
  });
  const takenImg = stamp("claim_taken", "jade", { ...CENTER, scaleX: 0.7, scaleY: 0.7 });
  return {
    root: group(CELL, shelfImg, goodsView, leftTxt, takenImg),
    parts: { shelfImg, goodsView, leftTxt, takenImg },
  };
});

/** One slot of the treasury, with the drops that it still holds. */
export class CrossArenaTreasuryItem extends ItemRenderer<CrossArenaTreasuryVO, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override dataChanged({ goodsInfo, dropnum, havenum, isBigReward }: CrossArenaTreasuryVO): void {
    const { shelfImg, goodsView, leftTxt, takenImg } = this.parts;
    const left = dropnum - havenum;
    // A slot of 5 drops with 5 taken is used up. One dealt with 0 drops also has 0 left, but gets
    // no stamp.
    const isTaken = dropnum > 0 && left === 0;
    shelfImg.source = treasuryPicture(isBigReward ? "shelf_great" : "shelf");
    goodsView.data = goodsInfo;
    goodsView.gray = takenImg.visible = isTaken;
    leftTxt.set({
      text: Language.getString("public022", left, dropnum),
      textColor: left > 0 ? Color.x4eff28 : Color.D,
    });
  }
}

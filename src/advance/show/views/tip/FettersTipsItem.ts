/*
 * Draws one member of a fetter as an item with its name and a line that says whether it is active.
 * The list hands over only a goods id; name and quality are looked up from it, and the state is
 * asked of the player's star grades whenever the data changes.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, ONE_LINE, textSizes } from "@/widgets/theme";

const memberSkin = skin("FettersTipsItem", () => {
  const item = plainItem();
  const nameLab = qualityLabel({ ...ONE_LINE, size: textSizes.caption });
  const activeLab = caption(ONE_LINE);
  return { root: column({ width: 96, gap: 2 }, item, nameLab, activeLab), parts: { item, nameLab, activeLab } };
});

/** A member of a fetter, by its goods id, and whether the player has it. */
export class FettersTipsItem extends BaseItemRenderer<number, PartsOf<typeof memberSkin>> {
  constructor() {
    super(memberSkin);
  }

  protected override dataChanged(tid: number): void {
    const { item, nameLab, activeLab } = this.parts;
    const goods = new GoodsInfo(tid);
    // A grade of 0 still counts as inactive, so a card needs at least one star to be shown in the
    // gain colour.
    const isActive = App.tool.getGoodsUpStarGrade(tid) > 0;
    item.data = goods;
    nameLab.set({ text: goods.name, quality: goods.quality });
    activeLab.text = Language.getString(isActive ? "card_tip_active" : "advance_inactive");
    activeLab.textColor = isActive ? colors.gain : colors.textDisabled;
  }
}

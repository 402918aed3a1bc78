/*
 * Resolves the offer anew on each read: the tip takes only the id from specialInfo, and the goods
 * getter looks it up in App.goods, so goods that have left the bags read as undefined. The
 * constructor sets title and button once from text keys, while updateView refills picture and name
 * from that lookup.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { SpecialBaseTip } from "@/mainui/sideTips/SpecialBaseTip";
import { PICTURE_SIZE, sideTipSkin } from "@/mainui/sideTips/SpecialBaseTip.skin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityColor } from "@/widgets/theme";

const goodsSideTipSkin = sideTipSkin("SpecialBaseTip", () => goodsItem({ size: PICTURE_SIZE, special_level: false }));

/** A side tip that offers to do something with a held goods. */
export abstract class GoodsSideTip extends SpecialBaseTip<PartsOf<typeof goodsSideTipSkin>> {
  constructor(id: string, titleKey: string, confirmKey: string) {
    super(id, goodsSideTipSkin);
    this.parts.titleTxt.text = Language.getString(titleKey);
    this.parts.confirmBtn.label = Language.getString(confirmKey);
  }

  /** The goods on offer, while the player still holds it. */
  protected get goods(): GoodsInfo | undefined {
    const offered = this.specialInfo?.data;
    return typeof offered === "object" ? App.goods.getGoodsInfoByGoodsId(offered.id) : undefined;
  }

  override updateView(): void {
    const { goods } = this;
    // Once the goods is gone, picture and name stay as they were last filled.
    if (!goods) return;
    this.parts.item.data = goods;
    this.parts.nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
  }
}

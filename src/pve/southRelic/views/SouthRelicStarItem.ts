import { App } from "@/core/App";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { column, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { MarkCorner } from "@/widgets/items/typeMarks";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import type { RelicStar } from "../rules";

const SIZE = 48;

const starSkin = skin("SouthRelicStarItem", () => {
  const item = goodsItem({ size: SIZE });
  const rateTxt = outlinedText({ ...ONE_LINE, size: 14, textAlign: "center" });
  return { root: column({ width: SIZE, gap: 0 }, item, rateTxt), parts: { item, rateTxt } };
});

/** A card that adds to the relic coins, in grey until the player has it. */
export class SouthRelicStarItem extends BaseItemRenderer<RelicStar, PartsOf<typeof starSkin>> {
  constructor() {
    super(starSkin);
  }

  protected override dataChanged(star: RelicStar): void {
    const { item, rateTxt } = this.parts;
    const hasStar = App.southRelic.hasStar(star);
    item.set({ data: GoodsInfo.listOf(starCard(star))[0], gray: !hasStar });
    // It would hide half of so small an icon.
    item.clearTypeIconByDir(MarkCorner.BottomLeft);
    rateTxt.set({
      text: `+${Language.getString("public106", star.rate / PER_MILLE_IN_PERCENT)}`,
      textColor: hasStar ? colors.gain : colors.textSoft,
    });
  }
}

/** The card that brings its first star; nothing for one that the tables lack. */
const starCard = ({ masType, sonType }: RelicStar) =>
  parseGoodsList(UpgradeTempCate.getTempByParams(masType, sonType, 1)?.cost).slice(0, 1);

/*
 * Draws a tile for one son type: the icon of the goods its row costs, its name in its quality, and
 * either stars or a source text at the foot. The skin builds the widgets, and dataChanged fills
 * them from the configuration row and the star grade that the guide holds for that son type.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Color } from "@/core/utils/Color";
import { column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, textSizes } from "@/widgets/theme";
import { SoulType } from "../../protocol";

const STAR_SCALE = 0.45;

const fetterTileSkin = skin("SoulGuideFetterItem", () => {
  const item = plainItem({ showNumTxt: false });
  const starView = litStars(STAR_SCALE, { horizontalCenter: 0, bottom: 4 });
  const gradeTxt = outlinedText({ ...ONE_LINE, left: 2, right: 2, bottom: 4, size: textSizes.tiny });
  const nameLab = qualityLabel({ ...ONE_LINE, width: 88, size: textSizes.caption });
  const root = column({ gap: 2, align: "center", touchThrough: false }, group(item, starView, gradeTxt), nameLab);
  return { root, parts: { item, starView, gradeTxt, nameLab } };
});

/** A fetter, by the card that leads it and shares its son type: with that card's stars, or with where it is found. */
export class SoulGuideFetterItem extends BaseItemRenderer<number, PartsOf<typeof fetterTileSkin>> {
  constructor() {
    super(fetterTileSkin);
  }

  /**
   * A son type without a row returns early, so the tile keeps whatever it showed before.
   */
  protected override dataChanged(sonType: number): void {
    const { item, starView, gradeTxt, nameLab } = this.parts;
    const fetter = rowOf(SoulType.guideFetter, sonType);
    if (!fetter) return;
    const star = App.soul.guide.getStarGrade(sonType);
    const goods = new GoodsInfo(costOf(fetter).tid, 1);
    item.set({ data: goods, gray: star === 0 });
    // This text shares the bottom edge with the stars, so it shows only at grade 0, together with
    // the grey icon. At grade 3 the icon is in colour and the text is hidden.
    gradeTxt.set({ visible: star === 0, text: goods.templateInfo?.outsrc ?? "", textColor: Color.xffe241 });
    starView.currStar = star;
    nameLab.set({ text: fetter.name ?? "", quality: fetter.qua ?? 0 });
  }
}

import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { MarkCorner } from "@/widgets/items/typeMarks";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import type { CardId } from "../../rules/lightRules";
import { costOf, rowOf, sourceTextOf } from "../../rules/upgradeRows";

const STAR_SCALE = 0.55;

const tileSkin = skin("CardTile", () => {
  const item = plainItem();
  const starView = litStars(STAR_SCALE, CENTER);
  const sourceLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, verticalCenter: 0, textColor: colors.textGold });
  return {
    root: column({ width: 96, gap: 2 }, item, group({ height: 22 }, starView, sourceLab)),
    parts: { item, starView, sourceLab },
  };
});

/** The small cell of a card of any type code: its item over its stars, and until it has one, dimmed over its source or name. */
export class CardTile extends BaseItemRenderer<CardId, PartsOf<typeof tileSkin>> {
  constructor() {
    super(tileSkin);
  }

  protected override dataChanged({ masType, sonType }: CardId): void {
    const card = rowOf(masType, sonType);
    if (!card) return;
    const { item, starView, sourceLab } = this.parts;
    const star = App.tool.getAllStar(masType, sonType);
    item.set({ data: new GoodsInfo(costOf(card).tid), gray: star === 0 });
    // Those beside it are of the same system.
    item.clearTypeIconByDir(MarkCorner.BottomLeft);
    starView.currStar = star;
    sourceLab.set({ visible: star === 0, text: sourceTextOf(card) || (card.name ?? "") });
  }
}

import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, Component, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { goodsNameGroup } from "@/widgets/names/nameGroups";
import { glow, themeImage } from "@/widgets/theme";

const GOODS_SIZE = 196;
/** So that the ring under it stays on the picture. */
const FIGURE_SCALE = 0.94;

const offerStageSkin = skin("OfferStage", () => {
  const figure = cardFigure({ horizontalCenter: 0, bottom: 8, scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE });
  const goodsImg = iconView({ ...CENTER, width: GOODS_SIZE, height: GOODS_SIZE });
  const goodsGroup = group(
    CENTER,
    glow(CENTER),
    themeImage("cloud", { horizontalCenter: 0, verticalCenter: 92 }),
    goodsImg,
  );
  const nameGroup = goodsNameGroup({ left: 44, top: 30 });
  return {
    root: group({ width: 432, height: 280, touchThrough: false }, goodsGroup, figure, nameGroup),
    parts: { figure, goodsImg, goodsGroup, nameGroup },
  };
});

/** The growth row of an appearance; nothing for any other goods. */
export function growthRowOf(goods: GoodsInfo | undefined): UpgradeTemp | undefined {
  const { masttype = 0, sontype = 0 } = goods?.templateInfo ?? {};
  return UpgradeTempCate.getTempByParams(masttype, sontype, 1);
}

/** Shows off the best of an offer: an appearance stands on its pedestal, and anything else is its own picture. */
export class OfferStage extends Component<PartsOf<typeof offerStageSkin>> {
  constructor() {
    super(offerStageSkin);
  }

  show(goods: GoodsInfo | undefined): void {
    const { figure, goodsImg, goodsGroup, nameGroup } = this.parts;
    const row = growthRowOf(goods);
    figure.visible = row !== undefined;
    goodsGroup.visible = row === undefined;
    nameGroup.visible = goods !== undefined;
    if (row) figure.showCard(row);
    else goodsImg.icon = goods ? IconManager.getGoodsIconSrc(goods.tid) : "";
    nameGroup.goodsTemp = goods?.templateInfo;
  }
}

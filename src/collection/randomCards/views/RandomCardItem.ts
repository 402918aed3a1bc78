import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { plainItem } from "@/widgets/items/BaseItemView";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { emptySlot, frameMetrics, plusButton, redDot } from "@/widgets/theme";
import type { RandomCard } from "../protocol";

const SIDE = frameMetrics.slotSize;
const STAR_SCALE = 0.5;

const cardSkin = skin("RandomCardItem", () => {
  const slotImg = emptySlot({ width: SIDE, height: SIDE });
  const addImg = plusButton({ horizontalCenter: 0, top: 20, touchEnabled: false });
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const starView = litStars(STAR_SCALE, { horizontalCenter: 0, bottom: 2 });
  const redImg = redDot();
  return {
    root: group({ width: SIDE, height: SIDE + 22, touchThrough: false }, slotImg, addImg, item, starView, redImg),
    parts: { addImg, item, starView, redImg },
  };
});

/** A place for a card, with the card that lies there. */
export class RandomCardItem extends Component<PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  show(card: RandomCard | undefined, hasDot = false): void {
    const { addImg, item, starView, redImg } = this.parts;
    addImg.visible = card === undefined;
    item.visible = card !== undefined;
    if (card) item.data = card instanceof GoodsInfo ? card : new GoodsInfo(card.tid, 1);
    starView.currStar = card?.p3 ?? 0;
    redImg.visible = hasDot;
  }
}

export const randomCardItem = builder(RandomCardItem);

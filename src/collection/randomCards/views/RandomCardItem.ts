import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { plainItem } from "@/widgets/items/BaseItemView";
import { emptySlot, frameMetrics, ONE_LINE, outlinedText, plusButton, redDot } from "@/widgets/theme";
import type { RandomCard } from "../protocol";
import { starText } from "./cardTexts";

const SIDE = frameMetrics.slotSize;

const cardSkin = skin("RandomCardItem", () => {
  const slotImg = emptySlot({ width: SIDE, height: SIDE });
  const addImg = plusButton({ horizontalCenter: 0, top: 20, touchEnabled: false });
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const starLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 0 });
  const redImg = redDot();
  return {
    root: group({ width: SIDE, height: SIDE + 22, touchThrough: false }, slotImg, addImg, item, starLab, redImg),
    parts: { addImg, item, starLab, redImg },
  };
});

/** A place for a card, with the card that lies there. */
export class RandomCardItem extends Component<PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  show(card: RandomCard | undefined, hasDot = false): void {
    const { addImg, item, starLab, redImg } = this.parts;
    addImg.visible = card === undefined;
    item.visible = card !== undefined;
    if (card) item.data = card instanceof GoodsInfo ? card : new GoodsInfo(card.tid, 1);
    starLab.text = card ? starText(card) : "";
    redImg.visible = hasDot;
  }
}

export const randomCardItem = builder(RandomCardItem);

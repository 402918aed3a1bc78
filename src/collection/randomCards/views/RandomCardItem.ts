/*
 * Draws one square place for a card: a plus sign while it is empty, otherwise the item picture
 * with its stars, and a red dot on request. The skin builds the parts once, and show switches them
 * over on each call, so the same place can be filled, changed and emptied again.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { plainItem } from "@/widgets/items/BaseItemView";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { colors, emptySlot, frameMetrics, ONE_LINE, outlinedText, plusButton, redDot } from "@/widgets/theme";
import type { RandomCard } from "../protocol";

const SIDE = frameMetrics.slotSize;
const STAR_SCALE = 0.5;
/** More stars than this are written as a number. */
const DRAWN_STARS = 5;

const cardSkin = skin("RandomCardItem", () => {
  const slotImg = emptySlot({ width: SIDE, height: SIDE });
  // Neither the plus sign nor the picture takes touches, so that a tap counts for the place as a
  // whole.
  const addImg = plusButton({ horizontalCenter: 0, top: 20, touchEnabled: false });
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const starView = litStars(STAR_SCALE, { horizontalCenter: 0, bottom: 2, maxStar: DRAWN_STARS });
  const starLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: -1, textColor: colors.textGold });
  const redImg = redDot();
  return {
    root: group(
      { width: SIDE, height: SIDE + 22, touchThrough: false },
      slotImg,
      addImg,
      item,
      starView,
      starLab,
      redImg,
    ),
    parts: { addImg, item, starView, starLab, redImg },
  };
});

/** A place for a card, with the card that lies there. */
export class RandomCardItem extends Component<PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  show(card: RandomCard | undefined, hasDot = false): void {
    const { addImg, item, starView, starLab, redImg } = this.parts;
    const star = card?.p3 ?? 0;
    addImg.visible = card === undefined;
    item.visible = card !== undefined;
    // An emptied place keeps its last picture data, which stays hidden until the next card.
    if (card) item.data = card instanceof GoodsInfo ? card : new GoodsInfo(card.tid, 1);
    // With 3 stars, three are lit and the label is empty; with 7, the drawn stars are hidden and
    // the label reads ★×7.
    starView.set({ visible: star <= DRAWN_STARS, currStar: Math.min(star, DRAWN_STARS) });
    starLab.text = star > DRAWN_STARS ? `★×${star}` : "";
    redImg.visible = hasDot;
  }
}

export const randomCardItem = builder(RandomCardItem);

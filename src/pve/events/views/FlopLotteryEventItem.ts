/*
 * Draws one lottery card and plays its two movements, the entrance and the turn. New data sets the
 * back and then either turns the card, if a pick has been made and `turnsUp` agrees, or lets it
 * enter on first showing. Two flags keep each movement from being repeated when the record is
 * updated again. A turn squeezes the card to its edge, swaps back for face while it is thin, and
 * widens it again.
 */
import type { TriggerEventRecord } from "@/core/common/protocol";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { toChars } from "@/core/utils/basics";
import { CENTER, Ease, FILL, group, ItemRenderer, image, type PartsOf, skin, Tween } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { tick } from "@/widgets/theme";
import { CARD_BACKS, eventPicture } from "../protocol";
import { isPicked } from "../rules";

export interface LotteryCard {
  info: TriggerEventRecord | undefined;
}

const CARD = { width: 100, height: 132 };
/**
 * The cards enter one after another: the third, with index 2, waits 400 + 2 * 100 = 600 ms.
 */
const ENTRANCE = { delay: 400, stagger: 100, ms: 300, skew: 3 };
const HALF_TURN_MS = 250;
/**
 * The width at which a card counts as seen edge-on.
 */
const EDGE_ON = 0.01;

const cardSkin = skin("FlopLotteryEventItem", () => {
  const backImg = image(FILL);
  const goodsView = goodsItem({ ...CENTER, visible: false });
  const getedImg = tick({ right: 2, bottom: 18, visible: false });
  // Position and anchor are both half the width, 50, so the card scales about its middle and still
  // covers 0 to 100.
  const card = group(
    { ...CARD, x: CARD.width / 2, anchorOffsetX: CARD.width / 2, includeInLayout: false },
    backImg,
    goodsView,
    getedImg,
  );
  return { root: group({ ...CARD, touchThrough: false }, card), parts: { card, backImg, goodsView, getedImg } };
});

/** A card that lies face down until one is picked; then all show what they held. */
export class FlopLotteryEventItem extends ItemRenderer<LotteryCard, PartsOf<typeof cardSkin>> {
  private hasEntered = false;
  private isTurned = false;

  constructor() {
    super(cardSkin);
  }

  protected override dataChanged({ info }: LotteryCard): void {
    // Without a picture of its own, a card shows the first of the standard backs.
    this.parts.backImg.source = eventPicture(info?.text?.[this.itemIndex] ?? CARD_BACKS[0]);
    // An index of 0 or none means that nothing has been picked yet.
    if (info?.index && !this.isTurned && this.turnsUp(info)) this.turn(info);
    else if (!this.hasEntered) this.enter();
    // Set only after the choice above, because `turn` must still be able to tell a first showing
    // from a later one.
    this.hasEntered = true;
  }

  /** Hook: whether this card shows its face once the pick is made. */
  protected turnsUp(_info: TriggerEventRecord): boolean {
    return true;
  }

  /** Hook: puts on the face what the card held. */
  protected updateAward(info: TriggerEventRecord): void {
    // The award lists goods by card, so the position picks the entry; without one the face is left
    // as it was.
    const award = parseGoodsList(toChars(info.award))[this.itemIndex];
    if (award) this.parts.goodsView.data = GoodsInfo.of(award);
  }

  private enter(): void {
    Tween.get(this.parts.card.set({ scaleX: EDGE_ON, skewY: ENTRANCE.skew, alpha: 0 }))
      .wait(ENTRANCE.delay + ENTRANCE.stagger * this.itemIndex)
      .to({ scaleX: 1, skewY: 0, alpha: 1 }, ENTRANCE.ms, Ease.cubicOut);
  }

  private turn(info: TriggerEventRecord): void {
    const { card, backImg, goodsView, getedImg } = this.parts;
    const isGot = isPicked(info, this.itemIndex);
    this.isTurned = true;
    this.updateAward(info);
    // The pick may come while the card is still entering. That tween would fight over the same
    // width, so it is stopped, and the slant and transparency it may have left are reset below.
    Tween.removeTweens(card);
    Tween.get(card.set({ skewY: 0, alpha: 1 }))
      .to({ scaleX: EDGE_ON }, this.hasEntered ? HALF_TURN_MS : 0)
      .call(() => {
        // Done at the thinnest point, so that the swap isn't noticed. On a first showing that
        // point is reached in 0 ms, and only the second half of the turn is seen.
        backImg.visible = false;
        goodsView.visible = true;
      })
      .to({ scaleX: 1 }, HALF_TURN_MS)
      .call(() => {
        // The tick and the grey mark the player's own pick, and only once the face is fully open.
        getedImg.visible = isGot;
        goodsView.gray = isGot;
      });
  }
}

/** Of these cards, only the one that was picked turns. */
export class OnceLotteryEventItem extends FlopLotteryEventItem {
  protected override turnsUp(info: TriggerEventRecord): boolean {
    // The other cards stay face down, even after the pick.
    return isPicked(info, this.itemIndex);
  }
}

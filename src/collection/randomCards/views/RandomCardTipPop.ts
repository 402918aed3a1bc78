/*
 * Shows a single card in a pop-up, with its picture above and its summary below. Both parts get
 * the same card from preData, so they can't disagree.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import type { RandomCard } from "../protocol";
import { cardSummary } from "./CardSummary";
import { randomCardItem } from "./RandomCardItem";

const tipSkin = skin("RandomCardTipPop", () => {
  const item = randomCardItem({ alignSelf: "center" });
  const summary = cardSummary({ height: 300 });
  const frameGroup = popGroup("rc_title", item, summary);
  return { root: frameGroup, parts: { frameGroup, item, summary } };
});

/** All that a card carries. */
export class RandomCardTipPop extends BasePopFrame<PartsOf<typeof tipSkin>> {
  constructor() {
    super("RandomCardTipPop", tipSkin);
  }

  override preData(card?: RandomCard): void {
    // Without a card, the picture falls back to the plus sign of an empty place.
    this.parts.item.show(card);
    this.parts.summary.show(card);
  }
}

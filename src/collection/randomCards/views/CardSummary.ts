/*
 * Shows a card, or a sum over several cards, as a name, stars, power and a scrolling list of
 * affixes. `show` takes one card and hands its texts to `showParts`, then adds the quality and
 * stars that belong to a single card. Callers with a combined result go straight to `showParts`,
 * which hides the stars.
 */
import { Language } from "@/core/text/Language";
import { Component, column, list, type PartsOf, scroller, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { insetPanel, ONE_LINE, spacing, valueText } from "@/widgets/theme";
import { affixesOf, type RandomCardAttrVO, sortByCap, TOP_STAR } from "../affixes";
import type { RandomCard } from "../protocol";
import { cardPower } from "../RandomCardState";
import { cardName, cardQuality } from "./cardTexts";
import { RandomCardAttrItem } from "./RandomCardAttrItem";

const STAR_SCALE = 0.55;

const summarySkin = skin("CardSummary", () => {
  const nameLab = qualityLabel({ ...ONE_LINE, alignSelf: "stretch" });
  // The star row is laid out for the highest star a card can reach, so it must follow `TOP_STAR`.
  const starView = generalStarView({ maxStar: TOP_STAR, scaleX: STAR_SCALE, scaleY: STAR_SCALE, keepSpace: true });
  const capLab = valueText({ wordWrap: false });
  const attrList = list({ renderer: RandomCardAttrItem, gap: spacing.xs });
  return {
    root: column(
      { gap: spacing.xs, align: "center" },
      insetPanel({ alignSelf: "stretch", padding: 6 }, column({ gap: 2, align: "center" }, nameLab, starView, capLab)),
      insetPanel({ flex: 1, alignSelf: "stretch", padding: 10 }, scroller({ flex: 1 }, attrList)),
    ),
    parts: { nameLab, starView, capLab, attrList },
  };
});

/** A card in words: name, stars, power and affixes. */
export class CardSummary extends Component<PartsOf<typeof summarySkin>> {
  constructor() {
    super(summarySkin);
  }

  /**
   * Without a card it shows a placeholder text, power 0 and no affixes, so callers can pass an
   * empty slot as it is.
   */
  show(card: RandomCard | undefined): void {
    this.showParts(
      card ? cardName(card) : Language.getString("rc_33"),
      card ? cardPower(card) : 0,
      card ? affixesOf(card) : [],
    );
    // This has to come after `showParts`, which hides the stars. In the other order a card would
    // be left without them.
    const { nameLab, starView } = this.parts;
    nameLab.quality = card ? cardQuality(card) : 0;
    starView.set({ visible: card !== undefined, currStar: card?.p3 ?? 0 });
  }

  /** The same for several cards together, which have no stars of their own. */
  showParts(name: string, power: number, affixes: readonly RandomCardAttrVO[]): void {
    const { nameLab, starView, capLab, attrList } = this.parts;
    nameLab.text = name;
    starView.visible = false;
    capLab.text = Language.getString("rc_power", power);
    // `toSorted` makes a new array, so the caller's list keeps its order.
    attrList.items = affixes.toSorted(sortByCap);
  }
}

export const cardSummary = builder(CardSummary);

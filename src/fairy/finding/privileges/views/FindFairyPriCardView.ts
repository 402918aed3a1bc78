/*
 * Fills a grid with the ghost cards and a list with the suits, and shows how far the current suit
 * has come. Both lists are filled once, in initData. Later FIND_FAIRY events run updateView, which
 * touches just the heading, the count and the bar, while the cards and suit rows follow changes
 * through subscriptions of their own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { glassPanel, heading, page, panel, progressBar, spacing, valueText } from "@/widgets/theme";
import { ghostRows, suitRows, suitSize } from "../../rules/ghosts";
import { FindFairyPriCardItem } from "./FindFairyPriCardItem";
import { FindFairyPriSKillItem } from "./FindFairyPriSKillItem";

const COLUMNS = 4;

const viewSkin = skin("FindFairyPriCardView", () => {
  const suitLab = heading({ flex: 1 });
  const proLab = valueText();
  const bar = progressBar({ labelled: false });
  const cardList = tileList({
    renderer: FindFairyPriCardItem,
    columns: COLUMNS,
    gap: spacing.md,
    padding: [spacing.sm, 0],
    justify: "center",
  });
  const suitList = list({ renderer: FindFairyPriSKillItem, gap: spacing.xs });
  return {
    root: page(
      { gap: spacing.md },
      glassPanel({ gap: spacing.sm }, row(suitLab, proLab), bar),
      scroller({ flex: 1 }, cardList),
      panel(suitList),
    ),
    parts: { suitLab, proLab, bar, cardList, suitList },
  };
});

/** The ghosts that have been caught in cards, and what their number gives. */
export class FindFairyPriCardView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("FindFairyPriCardView", viewSkin);
  }

  protected override initData(): void {
    const { cardList, suitList } = this.parts;
    cardList.items = ghostRows();
    suitList.items = suitRows();
    this.refreshOn([GEvent.FIND_FAIRY], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // The current suit is the row whose sonType equals getSuitGhostSubType. If no row matches,
    // heading, count and bar keep what they last showed.
    const suit = suitRows().find(({ sonType }) => sonType === App.ff.getSuitGhostSubType());
    if (!suit) return;
    const { suitLab, proLab, bar } = this.parts;
    const [active, size] = [App.ff.getGhostActNum(), suitSize(suit)];
    suitLab.text = suit.name ?? "";
    proLab.text = `${active}/${size}`;
    // The share is rounded down, so 62.5 becomes 62 and the bar does not run ahead of the count
    // beside it.
    bar.value = Math.floor(inPercent(active, size));
  }
}

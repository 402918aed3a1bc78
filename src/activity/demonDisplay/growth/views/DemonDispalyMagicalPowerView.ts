/*
 * Shows the magical powers as a strip of cards beneath a large view of the chosen one. The strip
 * is filled once from the upgrade table, and choosing a card hands its row to the large view
 * through preData. The cards and the large view each listen for growth themselves, so this view
 * passes no updates on.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { alter, column, FILL, group, image, list, type PartsOf, row, skin } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { page, redDot, slotHighlight, spacing } from "@/widgets/theme";
import { demonArt } from "../../demonArt";
import { canPay, stepOfMagic } from "../redPoints";
import { magicRows } from "../rules";
import { DemonDispalyMagicalView } from "./DemonDispalyMagicalView";

const CARD = { width: 104, height: 132 };

const cardSkin = skin("DemonMagicCard", () => {
  const cardImg = image(CARD);
  const dot = redDot({ right: 0, top: 0 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ ...CARD, touchThrough: false }, cardImg, highlight, dot),
    parts: { cardImg, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/**
 * Covers powers that are not active yet: their next step is the activation, so the dot shows as
 * soon as its price is held.
 */
const canGrow = (power: UpgradeTemp) => canPay(stepOfMagic(power));

class DemonMagicCard extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  protected override initEvent(): void {
    // Held goods count as well as growth, because the dot depends on whether the next step can be
    // paid.
    this.refreshOn([GEvent.DEMON_DISPLAY_SIXTH, ...HELD_COUNT_EVENTS]);
  }

  protected override dataChanged(power: UpgradeTemp): void {
    const { cardImg, dot } = this.parts;
    cardImg.set({
      source: demonArt.magic(power.sonType),
      alpha: App.dd.getMagicalActiveStatue(power.sonType) ? 1 : 0.6,
    });
    dot.visible = canGrow(power);
  }
}

const powersSkin = skin("DemonDispalyMagicalPowerView", () => {
  const magicalView = new DemonDispalyMagicalView().set({ flex: 1, alignSelf: "stretch" });
  const cardList = list({ renderer: DemonMagicCard, horizontal: true, gap: spacing.md, requireSelection: true });
  return {
    root: page(column({ flex: 1, gap: spacing.sm }, magicalView, row({ justify: "center" }, cardList))),
    parts: { magicalView, cardList },
  };
});

/** The magical powers, one at a time. */
export class DemonDispalyMagicalPowerView extends BaseUI<PartsOf<typeof powersSkin>> {
  constructor() {
    super("DemonDispalyMagicalPowerView", powersSkin);
  }

  protected override initData(): void {
    const { cardList } = this.parts;
    const powers = magicRows();
    cardList.items = powers;
    // Opens on the first power that can grow. findIndex answers -1 when there is none, and
    // Math.max turns that into the first card.
    cardList.selectedIndex = Math.max(0, powers.findIndex(canGrow));
    cardList.on("change", this.showSelected, this);
    // The selection was set before the listener was added, so the first power is shown by hand.
    this.showSelected();
  }

  private showSelected(): void {
    const { cardList, magicalView } = this.parts;
    if (cardList.selectedItem) magicalView.preData(cardList.selectedItem);
  }
}

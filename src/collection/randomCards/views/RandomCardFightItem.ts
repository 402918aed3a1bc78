/*
 * Draws a card in a selection list, with a tick box and a mark if it is placed. The ticked id is
 * shared by the list in `App.rc.fightCard`, so at most one card is chosen. `tick` writes that id
 * and dispatches an event, on which the items compare their own card with it and set their boxes.
 * A popup that listens for the same events learns of the choice.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { column, group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { checkBox, colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import type { RandomCard } from "../protocol";
import { isPlaced } from "../RandomCardState";
import { randomCardItem } from "./RandomCardItem";
import { RandomCardTipPop } from "./RandomCardTipPop";

const fightItemSkin = skin("RandomCardFightItem", () => {
  const item = randomCardItem();
  const placedLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 54, textColor: colors.gain });
  const selBox = checkBox();
  return {
    root: column({ width: 92, gap: 2, align: "center" }, group(item, placedLab), selBox),
    parts: { item, placedLab, selBox },
  };
});

/** A card of a list from which one is ticked. */
export class RandomCardFightItem extends BaseItemRenderer<RandomCard, PartsOf<typeof fightItemSkin>> {
  constructor() {
    super(fightItemSkin);
  }

  protected override initEvent(): void {
    const { item, selBox } = this.parts;
    // A tap on the card opens its details and leaves the choice alone. An item without data
    // ignores it.
    this.onTap(item, () => this.data && App.ui.popup(UIConst.PHANTOM_XIAN, RandomCardTipPop, null, this.data));
    selBox.on("change", this.tick, this);
    // When another card is ticked, this box has to let go of its own tick. Cancelling needs no
    // refresh, as the box concerned is already unticked.
    this.refreshOn([GEvent.RANDOM_CARD_SEL], this.updateBox);
  }

  protected override dataChanged(card: RandomCard): void {
    this.parts.item.show(card);
    this.parts.placedLab.text = isPlaced(card) ? Language.getString("rc_placed") : "";
    // The tick follows the card and not the item, so it is worked out again whenever the data
    // changes.
    this.updateBox();
  }

  private updateBox(): void {
    // The box is derived from the shared id, and an item without data is never ticked.
    this.parts.selBox.selected = this.data !== undefined && App.rc.fightCard === this.data.id;
  }

  private tick(): void {
    const { data: card } = this;
    if (!card) return;
    const isTicked = this.parts.selBox.selected;
    // Must be written before the event goes out. The items read it while handling the event, and
    // with the old id the new tick would be undone.
    App.rc.fightCard = isTicked ? card.id : null;
    // A choice carries the whole card, while cancelling carries nothing.
    if (isTicked) DispatcherManager.dispatch(GEvent.RANDOM_CARD_SEL, card);
    else DispatcherManager.dispatch(GEvent.RANDOM_CARD_CANCEL_SEL);
  }
}

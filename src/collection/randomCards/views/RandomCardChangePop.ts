/*
 * Lets the player swap the card of a slot for another of its type, or take a placed one out.
 * `preData` stores the slot's card, and `initData` needs it to fill the list. Ticks in the list
 * arrive as global events, pass through `choose` and redraw the comparison in `updateView`.
 * `confirm` then sends a take-out or a placement, depending on whether the ticked card is already
 * placed.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { checkBox, footer, primaryButton, spacing } from "@/widgets/theme";
import type { RandomCard } from "../protocol";
import { RandomCardMsgProxy } from "../RandomCardMsgProxy";
import { isPlaced, placeOf, sortByCap2 } from "../RandomCardState";
import { cardSummary } from "./CardSummary";
import { RandomCardFightItem } from "./RandomCardFightItem";

const changeSkin = skin("RandomCardChangePop", () => {
  const cardList = tileList({ renderer: RandomCardFightItem, columns: 4, gap: spacing.sm, justify: "center" });
  const tipView = emptyListTip();
  const [chosenView, placedView] = [cardSummary({ flex: 1 }), cardSummary({ flex: 1 })];
  const wholeBox = checkBox("rc_whole");
  const okBtn = primaryButton("role8");
  const frameGroup = popGroup(
    "role8",
    row({ height: 250, gap: spacing.md, align: "stretch" }, chosenView, placedView),
    wholeBox,
    group({ height: 300 }, scroller(FILL, cardList), tipView),
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, cardList, tipView, chosenView, placedView, wholeBox, okBtn } };
});

/** Replaces the card of a slot, or takes one out. Ticked, it shows the whole type as it would be. */
export class RandomCardChangePop extends BasePopFrame<PartsOf<typeof changeSkin>> {
  /**
   * The card in the slot for which the popup was opened. It stays the same while `chosen` follows
   * the ticks.
   */
  private card: RandomCard | undefined;
  private chosen: RandomCard | undefined;

  constructor() {
    super("RandomCardChangePop", changeSkin);
  }

  override preData(card?: RandomCard): void {
    // The tick is shared through `App.rc`, so one left from an earlier list is cleared before this
    // list is drawn.
    App.rc.fightCard = null;
    this.card = card;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.confirm);
    this.parts.wholeBox.on("change", this.updateView, this);
    // The list items announce ticks globally and know nothing of this popup. Unticking brings the
    // choice back to nothing.
    this.addGevent(GEvent.RANDOM_CARD_SEL, (card) => this.choose(card));
    this.addGevent(GEvent.RANDOM_CARD_CANCEL_SEL, () => this.choose(undefined));
  }

  protected override initData(): void {
    const cards = App.rc.getAllCardByType(this.card?.p2 ?? 0).sort(sortByCap2);
    this.parts.cardList.items = cards;
    this.parts.tipView.visible = cards.length === 0;
    this.updateView();
  }

  private choose(card: RandomCard | undefined): void {
    this.chosen = card;
    this.updateView();
  }

  private updateView(): void {
    const { card, chosen, parts } = this;
    if (!card) return;
    const { type } = placeOf(card);
    const { rc } = App;
    // What the whole type would gain and lose. With A in the slot, ticking a spare B gives B added
    // and A removed. Ticking the placed A gives nothing added and A removed. With no tick both are
    // undefined, and the type is shown as it is.
    const [added, removed] = !chosen ? [] : isPlaced(chosen) ? [undefined, chosen] : [chosen, card];
    parts.chosenView.show(chosen);
    // Ticked, the second panel shows the sum of the type after the change. Otherwise it shows the
    // card now in the slot.
    if (parts.wholeBox.selected) {
      const name = Language.getString(`rc_18_${type}`);
      parts.placedView.showParts(
        name,
        rc.getCapByType(type, added, removed),
        rc.getAllAttrByType(type, added, removed),
      );
    } else {
      parts.placedView.show(card);
    }
    // The button names what `confirm` will do, so both must test the choice in the same way.
    parts.okBtn.label = Language.getString(chosen && isPlaced(chosen) ? "rc_35" : "role8");
  }

  private confirm(): void {
    const { card, chosen } = this;
    if (!card) return;
    // Without a choice the popup stays open, so that the player can still tick a card.
    if (!chosen) {
      showTip("rc_8");
      return;
    }
    const { type, slot } = placeOf(card);
    if (isPlaced(chosen)) {
      showTip("timeplay05");
      // The code comes from the ticked card, which may sit in another slot than the one the popup
      // was opened for. Slot 2 of type 3 has the code 302.
      RandomCardMsgProxy.takeOut(chosen.p1 ?? 0);
    } else {
      showTip("soul122");
      // The new card goes to the slot of the card that was there, so type and slot are taken from
      // that one.
      RandomCardMsgProxy.place(type, slot, chosen.id);
    }
    this.__closeBtnHandler();
  }
}

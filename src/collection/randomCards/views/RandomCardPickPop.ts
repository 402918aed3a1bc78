/*
 * Offers a list of cards in a pop-up and hands the chosen one to the caller's callback. The mark
 * is not kept here but in App.rc.fightCard, which preData clears and choose reads. The same button
 * has two uses: with cards it confirms the choice, and with an empty list it leads to the sources
 * of such cards.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { footer, primaryButton, spacing } from "@/widgets/theme";
import type { RandomCard } from "../protocol";
import { sortByCap2 } from "../RandomCardState";
import { RandomCardFightItem } from "./RandomCardFightItem";

const THREE_ROWS = 446;

type OnPicked = (card: RandomCard) => void;

const pickSkin = skin("RandomCardPickPop", () => {
  const cardList = tileList({ renderer: RandomCardFightItem, columns: 4, gap: spacing.sm, justify: "center" });
  const tipView = emptyListTip();
  const okBtn = primaryButton("rc_pick");
  const frameGroup = popGroup(
    "rc_pick",
    group({ height: THREE_ROWS }, scroller(FILL, cardList), tipView),
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, cardList, tipView, okBtn } };
});

/** Lets the player choose one of some cards. Without any, it tells where they are found. */
class RandomCardPickPop extends BasePopFrame<PartsOf<typeof pickSkin>> {
  private picked: OnPicked | undefined;
  private type: number | undefined;

  constructor() {
    super("RandomCardPickPop", pickSkin);
  }

  override preData(cards: readonly RandomCard[] = [], picked?: OnPicked, type?: number): void {
    // Cleared at each opening, so that a mark left from an earlier list can't be confirmed in this
    // one.
    App.rc.fightCard = null;
    this.picked = picked;
    this.type = type;
    const { cardList, tipView, okBtn } = this.parts;
    const isEmpty = cards.length === 0;
    cardList.items = cards.toSorted(sortByCap2);
    tipView.visible = isEmpty;
    okBtn.label = Language.getString(isEmpty ? "output01" : "rc_pick");
  }

  protected override initEvent(): void {
    const { cardList, okBtn } = this.parts;
    // Which of the two uses applies is decided at the tap, from the items that the list holds
    // then.
    this.onTap(okBtn, () => (cardList.items.length > 0 ? this.choose() : this.showSources()));
  }

  private choose(): void {
    const card = App.rc.getCardByTid(App.rc.fightCard ?? undefined);
    // Nothing marked, or a mark that no longer leads to a card, keeps the pop-up open with a tip.
    if (!card) {
      showTip("rc_8");
      return;
    }
    // The callback runs nowhere else, so closing the pop-up without a choice changes nothing for
    // the caller.
    this.picked?.(card);
    this.__closeBtnHandler();
  }

  private showSources(): void {
    const cards = TemplateManager.getRows("goodstemp").filter(({ nbtype }) => nbtype === BagType.HeldRandomCards);
    // For type 3 this takes the first row with sontype 3. If none matches, the first row of held
    // cards stands in, and without any row nothing opens.
    const card = cards.find(({ sontype }) => sontype === this.type) ?? cards[0];
    if (card) OutputAlert.showSources(card.tid);
  }
}

/** @param type The type of the cards, if all are to be of one. */
export function pickCard(cards: readonly RandomCard[], picked: OnPicked, type?: number): void {
  App.ui.popup(UIConst.PHANTOM_XIAN, RandomCardPickPop, null, cards, picked, type);
}

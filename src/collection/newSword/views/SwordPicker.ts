/*
 * Lets the player choose a sword in two steps: a row of tabs picks the kind, and a scrolling row
 * of cards picks the sword within it. The master type given at construction decides which rows the
 * cards stand for and how they are sorted. A change of tab lists the cards anew, and every listing
 * ends in a call to the owner's callback, as does a change of card.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ArrayCollection, column, list, type PartsOf, scroller, skin } from "@/engine";
import { spacing } from "@/widgets/theme";
import { SwordType } from "../protocol";
import { NewSwordCardItem } from "./NewSwordCardItem";
import { NewSwordTogBtn } from "./NewSwordTogBtn";

const pickerSkin = skin("SwordPicker", () => {
  const toggleBtnList = list({ renderer: NewSwordTogBtn, horizontal: true, requireSelection: true, gap: spacing.sm });
  const cardList = list({ renderer: NewSwordCardItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  return {
    root: column({ gap: spacing.sm }, toggleBtnList, scroller({ height: CARD_CELL.height }, cardList)),
    parts: { toggleBtnList, cardList },
  };
});

/** The swords by kind. It lists their star rows or those of their grades, and tells when another one is selected. */
export class SwordPicker extends BaseUI<PartsOf<typeof pickerSkin>> {
  /**
   * Set it before the view fills itself to hear of the first selection too, since the first
   * listing already calls it.
   */
  selected: (() => void) | undefined;

  constructor(private readonly masType: typeof SwordType.Star | typeof SwordType.Up) {
    super("SwordPicker", pickerSkin);
  }

  /** The selected sword; 0 before there is one. */
  get sword(): number {
    return this.parts.cardList.selectedItem?.sonType ?? 0;
  }

  /** Turns to a sword, with the tab of its kind. */
  select(sword: number): void {
    if (sword === this.sword) return;
    this.ensureCreated();
    const { toggleBtnList } = this.parts;
    // The kind is read from the star row whatever the master type is. A sword without such a row
    // gives NaN, which matches no tab, so the -1 of the search becomes 0 and the first tab is
    // taken.
    const type = Number(rowOf(SwordType.Star, sword)?.p4);
    toggleBtnList.selectedIndex = Math.max(
      0,
      toggleBtnList.items.findIndex((tab) => tab.type === type),
    );
    // The sword has to be passed on here: the tabs' change handler lists without one, which would
    // settle on the first card.
    this.listCards(sword);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.toggleBtnList, "change", () => this.listCards());
    this.addEnginEvent(this.parts.cardList, "change", () => this.selected?.());
  }

  protected override initData(): void {
    this.parts.toggleBtnList.set({
      items: App.ns.swordTypes().map((type) => ({ masType: this.masType, type })),
      selectedIndex: 0,
    });
    this.listCards();
  }

  private listCards(sword?: number): void {
    const { toggleBtnList, cardList } = this.parts;
    const { ns } = App;
    const order = this.masType === SwordType.Star ? ns.cardSort : ns.cardSort2;
    const swords = ns.getSubTypeVecByP(toggleBtnList.selectedItem?.type ?? 0);
    // A sword that has no row of this master type drops out through the empty array. The sort
    // works on the new array that flatMap made.
    const rows = swords.flatMap((each) => rowOf(this.masType, each) ?? []).sort(order);
    cardList.dataProvider = new ArrayCollection(rows);
    // Without a sword, or with one of another kind, the search gives -1 and the first card is
    // selected.
    cardList.selectedIndex = Math.max(
      0,
      rows.findIndex(({ sonType }) => sonType === sword),
    );
    cardList.scrollToIndex(cardList.selectedIndex);
    this.selected?.();
  }
}

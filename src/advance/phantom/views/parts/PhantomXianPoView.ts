/*
 * Drives the qi page. Opening it groups the cards that have a suit by kind, picks the first kind
 * with something that can rise, then the first such card, and draws that card's parts, power and
 * suit line. A change of kind refills the card list and redraws, while a change of card or a part
 * event only redraws. Tabs and cards both come from the same map, so the map has to be filled
 * before either. Taps open a pop for one part or for the whole suit.
 */
import { attrText } from "@/advance/shared/attrText";
import { cardTabs } from "@/advance/shared/cardTabs";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { isSecretKind } from "@/advance/shared/rules/cardKinds";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { BonesData } from "@/widgets/bones/BonesData";
import { partsOfSuit, starsWithinTier, tierOf } from "../../PhantomState";
import { partEffect, phantomIcons } from "../../phantomArt";
import { PART_EVENTS } from "../../phantomEvents";
import { PhantomType } from "../../protocol";
import { type PoViewParts, poViewSkin } from "./PhantomXianPoView.skin";
import { PhdQiPartTips } from "./PhdQiPartTips";
import { PhdQiSuitPop } from "./PhdQiSuitPop";

/** It turns behind the cards of a secret kind. */
const SECRET_SEAL = IconManager.getBonesByName(BonesData.DIANCANG_BEIJING);

/** The qi page: each card's suit of eight parts stands round its figure. */
export class PhantomXianPoView extends BaseUI<PoViewParts> {
  /**
   * Kind to its cards; the order of the keys is the order of the tabs.
   */
  private kinds = new Map<number, UpgradeTemp[]>();

  constructor() {
    super("PhantomXianPoView", poViewSkin);
  }

  /**
   * Undefined when nothing is selected, so the tap handlers and updateView test it before use.
   */
  private get card(): UpgradeTemp | undefined {
    return this.parts.cardList.selectedItem?.card;
  }

  protected override initEvent(): void {
    const { slots, suitBtn, attrBtn, toggleBtnList, cardList } = this.parts;
    // The slot's index is also the part's place in its suit, which openPart relies on.
    for (const [index, slot] of slots.entries()) this.onTap(slot, () => this.openPart(index));
    for (const button of [suitBtn, attrBtn]) {
      this.onTap(button, () => this.card && popOver(PhdQiSuitPop, this.card.sonType));
    }
    this.addEnginEvent(toggleBtnList, "change", this.showKind);
    this.addEnginEvent(cardList, "change", this.updateView);
    this.refreshOn(PART_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.kinds = this.initToggleList();
    const { toggleBtnList } = this.parts;
    toggleBtnList.items = [...this.kinds.keys()].map((index) => ({ index }));
    // No kind with a dot gives -1, which Math.max turns into the first tab. If only the third kind
    // has one, the result is 2.
    const dotted = [...this.kinds.values()].findIndex((cards) => cards.some(hasDot));
    toggleBtnList.selectedIndex = Math.max(0, dotted);
    // Reads the selected tab, so it has to come after the selection.
    this.showKind();
  }

  /** A secret card may have been activated on the page beside this one. */
  pageShown(): void {
    if (this.initFinish && this.initToggleList().size > this.kinds.size) this.initData();
  }

  /** The cards that have a suit, by kind. Of a secret kind only those that are active. */
  private initToggleList(): Map<number, UpgradeTemp[]> {
    const withSuit = [...cardTabs(App.phd)].map(([kind, cards]): [number, UpgradeTemp[]] => [
      kind,
      cards
        .filter(({ sonType }) => rowOf(PhantomType.suit, sonType))
        .filter(({ sonType }) => !isSecretKind(kind) || App.phd.getStarGrade(sonType) > 0),
    ]);
    // Kinds left without cards are dropped, so each tab has at least one card to select.
    return new Map(withSuit.filter(([, cards]) => cards.length > 0));
  }

  private showKind(): void {
    const { toggleBtnList, cardList, seal } = this.parts;
    const kind = toggleBtnList.selectedItem?.index ?? 0;
    // toSorted returns a copy, which leaves the order held in the map untouched.
    const cards = (this.kinds.get(kind) ?? []).toSorted(App.phd.cardSort);
    seal.source = isSecretKind(kind) ? SECRET_SEAL : IconManager.getBonesFigure(StaticData.FRAME_BONE);
    cardList.items = cards.map((card) => ({ cards: App.phd, card }));
    // Searched in the sorted array, so that the index fits the list's items; with no dot it is the
    // first card.
    cardList.selectedIndex = Math.max(0, cards.findIndex(hasDot));
    cardList.scrollToIndex(cardList.selectedIndex);
    this.updateView();
  }

  private openPart(index: number): void {
    const { card } = this;
    // Without a card the lookup runs with type 0, and the check below keeps the pop from opening.
    const part = partsOfSuit(rowOf(PhantomType.suit, card?.sonType ?? 0))[index];
    if (card && part) popOver(PhdQiPartTips, part, card.sonType, index);
  }

  private updateView(): void {
    const { card, parts } = this;
    const { god } = App.phd;
    const suit = card && rowOf(PhantomType.suit, card.sonType);
    if (!card || !suit) return;
    // Holds the config row of each part, raised or not; parts at star 0 are told apart in the
    // loop.
    const owned = partsOfSuit(suit).flatMap((part) => rowOf(PhantomType.part, part) ?? []);
    const grade = god.getSuitGrade(suit.sonType);
    parts.nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
    parts.figure.show(App.phd.system, card);
    // The power is worked out from the suit's attributes plus those of its parts; the card's own
    // are not added here.
    parts.power.update(powerOf(sumAttrs([god.suitAttrs(suit), ...owned.flatMap((part) => god.partAttrs(part))])));
    for (const [index, part] of owned.entries()) {
      const star = god.getPartStar(part.sonType);
      const tier = tierOf(star);
      const label = Language.getString(star > 0 ? "phantom_part_tier" : "public010", tier, starsWithinTier(star));
      const slot = parts.slots[index];
      if (!slot) continue;
      // Icons count from 1, slots from 0. The last argument tells the slot whether the part has a
      // star.
      slot.show(phantomIcons.getPartIcon(index + 1), label, star > 0);
      // Slots are reused from card to card, so the light is also assigned when there is none, or
      // the last card's would stay.
      slot.light = tier > 0 ? partEffect(tier) : undefined;
      showRedPoint(slot, god.part(part.sonType, suit.sonType).ok);
    }
    const title = Language.getString(grade > 0 ? "phantom_suit_grade" : "phantom_suit_asleep", grade);
    // Two to a line, since the panel takes its height from the ring above.
    const suitAttrs = attrText(god.suitAttrs(suit)).replaceAll(/(.+)\n(.+)/g, "$1  $2");
    // Attribute lines a, b, c, d arrive here as a and b over c and d; of three, the last stands
    // alone. At grade 0 only the title is shown.
    parts.suitLab.richText = grade > 0 ? `${title}\n${suitAttrs}` : title;
    showRedPoint(parts.suitBtn, god.suit(suit.sonType).ok);
  }
}

/**
 * Picks the tab and the card to start on, by the same test that gives a card its red point.
 */
const hasDot = ({ sonType }: UpgradeTemp): boolean => App.phd.god.suitOrPartRises(sonType);

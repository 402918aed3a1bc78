import { costOf, numbersOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { ARROW_ROOM } from "@/widgets/frame/FrameEffectTogView.skin";
import { ANECDOTE_EVENTS } from "../AnecdoteManager";
import { AnecdoteMsgProxy } from "../AnecdoteMsgProxy";
import { AnecdoteMaster, AnecdotePage } from "../protocol";
import { type SuitState, stepsOf } from "../SuitState";
import { type AnecdoteViewParts, anecdoteViewSkin, SHOWN_SUITS, SUIT_PITCH } from "./AnecdoteView.skin";

/**
 * The suits of one page, and the cards of the selected one. Another feature hosts it as a page of its own: a subclass
 * says in `setMasType` which suits it lists.
 */
export class AnecdoteView extends BaseUI<AnecdoteViewParts> {
  protected cardMasType = 0;
  protected suitMasType = 0;
  /** The `p4` of the suits that the page lists. */
  protected anecdoteType: number = AnecdotePage.Mountains;
  /** The selected suit. */
  protected curTemp: UpgradeTemp | undefined;

  constructor(id = "AnecdoteView") {
    super(id, anecdoteViewSkin);
  }

  protected get curStype(): number {
    return this.curTemp?.sonType ?? 0;
  }

  protected get cards(): SuitState {
    return App.anecdote;
  }

  /** Hook: says which suits the page lists. */
  protected setMasType(): void {
    this.cardMasType = AnecdoteMaster.Card;
    this.suitMasType = AnecdoteMaster.Suit;
  }

  /** Takes the page of suits that a shared frame turns to. */
  preData(anecdoteType?: unknown): void {
    if (typeof anecdoteType !== "number" || anecdoteType === this.anecdoteType) return;
    this.anecdoteType = anecdoteType;
    if (this.initFinish) this.listSuits();
  }

  protected override initView(): void {
    this.setMasType();
    const { arrows, suitScroller } = this.parts;
    arrows.togW = SUIT_PITCH;
    arrows.regisetScroller(suitScroller);
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.addEnginEvent(parts.suitItemList, "change", this.__suitListHandler);
    this.onTap(parts.autoBtn, this.raiseAll);
    this.onTap(parts.linkBtn, this.showSources);
    this.onTap(parts.linkBtn2, this.showSources);
    this.refreshOn(ANECDOTE_EVENTS, this.refreshSuits);
    this.addGevent(GEvent.ANECDOTE_INFO, this.cardsChanged);
  }

  protected override initData(): void {
    this.listSuits();
  }

  /** The suit that the page opens on: the first in which something can grow. */
  protected getSuitIndex(): number {
    const { items } = this.parts.suitItemList;
    return Math.max(
      0,
      items.findIndex(({ sonType }) => this.cards.canSuitGrow(sonType, this.cardMasType)),
    );
  }

  protected getSuitActiveNum(): number {
    return this.cards.getSuitCardCount(this.curStype, this.cardMasType);
  }

  protected __suitListHandler(): void {
    this.curTemp = this.parts.suitItemList.selectedItem;
    this.updateView();
  }

  protected updateView(): void {
    const { parts, curTemp, cards } = this;
    if (!curTemp) return;
    const total = numbersOf(curTemp.p5).length;
    const owned = this.getSuitActiveNum();
    parts.suitNameLab.text = curTemp.name ?? "";
    parts.descLab.richText = curTemp.desc ?? "";
    parts.progressTxt.text = `${owned}/${total}`;
    parts.proBar.value = Math.floor(inPercent(owned, total));
    parts.cardList.items = cards.getCardList(this.cardMasType, curTemp.sonType).sort(cards.sortShanhaiSuit);
    parts.suitAttrGroup.items = stepsOf(curTemp);
    this.updateButtons();
  }

  protected updateButtons(): void {
    const { autoBtn, linkBtn2 } = this.parts;
    const canGrow = this.cards.canSuitGrow(this.curStype, this.cardMasType);
    autoBtn.visible = canGrow;
    showRedPoint(autoBtn, canGrow);
    linkBtn2.visible = !canGrow;
  }

  protected sendAutoUp(suit: number): void {
    AnecdoteMsgProxy.requestAutoUp(suit);
  }

  /** Hook: the records have changed, which goods alone do not tell. */
  protected cardsChanged(): void {}

  /** Shows where the first card that can still grow is found. */
  protected showSources(): void {
    const cards = this.cards.getCardList(this.cardMasType, this.curStype);
    const wanted = cards.find((card) => this.cards.getShanhaiStarGrade(card.sonType) < card.maxgrade) ?? cards[0];
    if (wanted) OutputAlert.showSources(costOf(wanted).tid);
  }

  private listSuits(chosen?: UpgradeTemp): void {
    const { suitItemList, suitScroller, suitGroup } = this.parts;
    const suits = this.suits();
    suitGroup.visible = suitGroup.includeInLayout = suits.length > 1;
    const scrolls = suits.length > SHOWN_SUITS;
    suitScroller.set(
      scrolls
        ? { left: ARROW_ROOM, right: ARROW_ROOM, horizontalCenter: undefined }
        : { left: undefined, right: undefined, horizontalCenter: 0 },
    );
    suitItemList.items = suits;
    suitItemList.selectedIndex = chosen && suits.includes(chosen) ? suits.indexOf(chosen) : this.getSuitIndex();
    suitItemList.scrollToIndex(suitItemList.selectedIndex);
    this.__suitListHandler();
  }

  /** A suit that was hidden may have come to light, which leaves the player at the one that he is looking at. */
  private refreshSuits(): void {
    const { suitItemList } = this.parts;
    if (this.suits().length !== suitItemList.items.length) this.listSuits(this.curTemp);
    else this.updateView();
  }

  private suits(): UpgradeTemp[] {
    return this.cards.getSuitTempArrByType(this.suitMasType, this.anecdoteType).sort(this.cards.sortShanhaiSuit);
  }

  private raiseAll(): void {
    const { curStype } = this;
    actOn(this.cards.suitVerdict(curStype), () => this.sendAutoUp(curStype));
  }
}

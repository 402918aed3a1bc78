import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ArrayCollection, type DisplayObject } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { ClaimState } from "@/widgets/kit/claimState";
import { cardBackdrop } from "../../advanceArt";
import { attrText } from "../../attrText";
import type { CardManager } from "../../CardManager";
import { cardTabs } from "../../cardTabs";
import { cardSystemIcons } from "../../icons";
import { starGain } from "../../nextGain";
import { itemShowSlot } from "../../slots";
import { actOn } from "../actOn";
import { addPageLinks } from "../parts/addPageLinks";
import { popOver } from "../popOver";
import { CardAttrPop } from "../popups/CardAttrPop";
import { CpBeautyAwakePopUI } from "../popups/CpBeautyAwakePopUI";
import { type TrumpViewParts, trumpViewSkin } from "./BaseTrumpView.skin";
import { playUpStarEffect } from "./playUpStarEffect";
import { raiseStar } from "./raiseStar";
import { StarSwallowBtn } from "./StarSwallowBtn";
import { showInChat } from "./showInChat";
import { showStarStock } from "./showStarStock";

/** The card page of a card system: its cards by kind, and the selected one's look, stars, pills and awakening. */
export class BaseTrumpView extends BaseUI<TrumpViewParts> {
  protected curStarTemp: UpgradeTemp | undefined;
  /** The cards of each tab, by their kind. */
  protected allCardListData = new Map<number, UpgradeTemp[]>();
  /** The star that the page shows, by which it tells that one was gained. */
  protected starGrade = 0;
  /** The tabs whose entrance has played. */
  private readonly enteredTabs = new Set<number>();

  constructor(
    protected readonly cards: CardManager,
    id = "BaseTrumpView",
  ) {
    super(id, trumpViewSkin);
  }

  /** Opens on a given card; 0 leaves the choice to the page. */
  preData(sonType?: unknown): void {
    if (typeof sonType !== "number" || sonType === 0) return;
    this.ensureCreated();
    this.goSelect(this.cards.cardRow(sonType));
  }

  protected override initView(): void {
    this.initCardItem();
    addPageLinks(this.parts.linkGroup, "cards", this.cards);
  }

  /** Hook: sets the `itemRenderer` of the cards or the tabs, for a system with cells of its own. */
  protected initCardItem(): void {}

  protected override initEvent(): void {
    const { cards, parts } = this;
    const onTap = (target: DisplayObject, handler: (card: UpgradeTemp) => void) =>
      this.onTap(target, () => this.curStarTemp && handler.call(this, this.curStarTemp));

    onTap(parts.figure, () => parts.figure.showOff());
    onTap(parts.upStarBtn, this.__upstarBtnHandler);
    onTap(parts.attrBtn, this.__attrBtnHandler);
    onTap(parts.showBtn, this.__showHandler);
    onTap(parts.illBtn, this.__illBtnHandler);
    onTap(parts.boxBtn, this.__rewardHandler);
    onTap(parts.awakeBtn, this.__openAwakeHandler);
    onTap(parts.onekeyBtn, this.__onekeyhandler);
    for (const button of [parts.illBtn, parts.awakeBtn]) {
      button.silent = true;
      this.onTap(button, () => App.sound.playEff(SoundIds.click_3));
    }
    this.addEnginEvent(parts.toggleBtnList, "change", () => this.__selectedHandler());
    this.addEnginEvent(parts.cardList, "change", this.__selectCardHandler);
    this.refreshOn(cards.events, this.__starInfoUpdate);
    this.refreshOn(cards.events, this.relist);
  }

  protected override initData(): void {
    this.setTabs(this.initToggleList());
    this.__autoSelectHandler();
  }

  // Tabs and selection

  private setTabs(tabs: Map<number, UpgradeTemp[]>): void {
    const { cards } = this;
    this.allCardListData = tabs;
    this.parts.toggleBtnList.items = [...tabs.keys()].map((index) => ({ index, cards }));
  }

  /** A hidden card comes to light with its item, which may drop while the page is open. */
  private relist(): void {
    const tabs = this.initToggleList();
    if ([...tabs.values()].flat().length <= [...this.allCardListData.values()].flat().length) return;
    this.setTabs(tabs);
    if (this.curStarTemp) this.goSelect(this.curStarTemp);
    else this.__autoSelectHandler();
  }

  /** The tabs, in their order, each with its cards. */
  protected initToggleList(): Map<number, UpgradeTemp[]> {
    return cardTabs(this.cards);
  }

  protected datasSortHandler(a: UpgradeTemp, b: UpgradeTemp): number {
    return this.cards.cardSort(a, b);
  }

  /** The first of some cards that can gain a star, or else that has anything to do. */
  protected getCanActiveTemp(among: readonly UpgradeTemp[]): UpgradeTemp | undefined {
    const { rules, dots } = this.cards;
    return among.find(({ sonType }) => rules.star(sonType).ok) ?? among.find((card) => dots.card(card));
  }

  /** Turns to the tab of that card. */
  protected __autoSelectHandler(): void {
    const tabs = [...this.allCardListData.values()];
    const wanted = this.getCanActiveTemp(tabs.flat());
    const dotted = tabs.findIndex((rows) => wanted && rows.includes(wanted));
    this.parts.toggleBtnList.selectedIndex = Math.max(0, dotted);
    this.__selectedHandler();
  }

  /** Turns to a card, if it is listed. */
  protected goSelect(jumpTemp: UpgradeTemp | undefined): void {
    const tab = [...this.allCardListData.values()].findIndex((rows) => jumpTemp && rows.includes(jumpTemp));
    if (tab < 0) return;
    this.parts.toggleBtnList.selectedIndex = tab;
    this.__selectedHandler(jumpTemp);
  }

  protected __selectedHandler(jumpTemp?: UpgradeTemp): void {
    const { cards } = this;
    const { toggleBtnList, cardList } = this.parts;
    const listed = this.allCardListData.get(toggleBtnList.selectedItem?.index ?? 0) ?? [];
    const rows = [...listed].sort((a, b) => this.datasSortHandler(a, b));
    const wanted = jumpTemp ?? this.getCanActiveTemp(rows);
    cardList.dataProvider = new ArrayCollection(rows.map((card) => ({ cards, card })));
    cardList.selectedIndex = wanted ? rows.indexOf(wanted) : 0;
    cardList.scrollToIndex(cardList.selectedIndex);
    this.__selectCardHandler();
    this.playEntrance(toggleBtnList.selectedIndex);
  }

  private playEntrance(tab: number): void {
    if (!App.gamesetting.tweenPlay || this.enteredTabs.has(tab)) return;
    const { boxBtn, upStarBtn, showBtn, linkGroup, capUp } = this.parts;
    this.enteredTabs.add(tab);
    const buttons = [upStarBtn, boxBtn, showBtn, ...linkGroup.children];
    for (const [index, button] of buttons.entries()) TweenPlugin.showRewardTween(button, index);
    TweenPlugin.bubblePopTween(capUp);
  }

  protected __selectCardHandler(): void {
    const { cards, parts } = this;
    const card = parts.cardList.selectedItem?.card;
    this.curStarTemp = card;
    if (!card) return;
    this.starGrade = cards.getStarGrade(card.sonType);
    this.updateAvatar(card);
    this.updateBgBone(card);
    parts.namePlate.show(card);
    parts.swallowGroup.disposeChildren();
    for (const button of this.slotButtons(card)) parts.swallowGroup.addChild(button);
    this.updateView(card);
    if (App.gamesetting.tweenPlay) parts.specialAttr.mpTween();
  }

  /** Hook: the round buttons below the attributes; by default, the kinds of pill that the card takes. */
  protected slotButtons(card: UpgradeTemp): DisplayObject[] {
    return this.cards.pillKinds(card).map(({ kind }) => new StarSwallowBtn(this.cards, card, kind));
  }

  // Drawing the selected card

  protected updateAvatar(card: UpgradeTemp): void {
    this.parts.figure.show(this.cards.system, card);
  }

  protected updateBgBone({ qua = 0 }: UpgradeTemp): void {
    this.parts.bgImg.source = cardBackdrop(qua);
  }

  protected __starInfoUpdate(): void {
    const { curStarTemp: card, parts } = this;
    if (!card) return;
    const star = this.cards.getStarGrade(card.sonType);
    const before = this.starGrade;
    this.starGrade = star;
    this.updateView(card);
    // A first star has a show of its own. A further one flashes, and so has to be lit by now.
    if (star > 1 && star !== before) playUpStarEffect(starGain(card, before, star), parts);
  }

  /** Draws all that changes while the card stays selected. Each step decides anew what it shows. */
  protected updateView(card: UpgradeTemp): void {
    const { cards, parts } = this;
    const owned = this.starGrade > 0;
    parts.attrBtn.visible = owned;
    parts.showBtn.visible = owned && itemShowSlot.get() !== undefined;
    parts.power.update(this.getCap(card));
    parts.godForce.value = cards.cardGodForce(card);
    this.showGain(card);
    parts.capUp.card = card;
    this.__showSpecialAttr(card);
    this.__showIllInfo(card);
    this.updateStarGroup(card);
    this.updateAwake(card);
    this.updateSwallow(card);
    this.updateRewardBox(card);
    this.showLxGodware(card);
  }

  /** What the card's stars give. */
  protected showGain(card: UpgradeTemp): void {
    this.parts.baseAttrLab.richText = attrText({ ...this.cards.gainOf(card), god_force: 0 });
  }

  /** The power that the page shows. */
  protected getCap(card: UpgradeTemp): number {
    return this.cards.cardPower(card);
  }

  protected __showSpecialAttr(card: UpgradeTemp): void {
    this.parts.specialAttr.upgradeTemp = card;
  }

  protected __showIllInfo({ sonType }: UpgradeTemp): void {
    const isWorn = this.cards.isWorn(sonType);
    const label = Language.getString(isWorn ? "advance_worn" : "advance_wear");
    // The look that comes with the track is worn before its card is activated, which would read as a contradiction.
    const isGiven = isWorn && this.starGrade === 0;
    this.parts.illBtn.set({ label, visible: this.cards.rules.wear(sonType).ok && !isGiven, enabled: !isWorn });
    showRedPoint(this.parts.illBtn, this.cards.finerLook()?.sonType === sonType);
  }

  protected updateStarGroup(card: UpgradeTemp): void {
    showStarStock(this.parts.upStarBtn, card, this.starGrade);
    showRedPoint(this.parts.upStarBtn, this.cards.rules.star(card.sonType).ok);
  }

  /** At the top star, awakening takes the place of the star button. */
  protected updateAwake({ sonType }: UpgradeTemp): void {
    const { cards, parts } = this;
    parts.awakeBtn.visible = cards.rules.awakens(sonType);
    parts.upStarBtn.visible = !parts.awakeBtn.visible;
    parts.awakeBtn.show(cards.getAwakeStar(sonType), cards.awakeRow(sonType)?.maxgrade ?? 0);
    showRedPoint(parts.awakeBtn, cards.rules.awake(sonType).ok);
  }

  protected updateSwallow(card: UpgradeTemp): void {
    const { cards, parts } = this;
    parts.pillRow.visible = parts.swallowGroup.numChildren > 0;
    const isDone = cards.rules.isFullOfPills(card.sonType) && this.nextCanSwallow() < 0;
    parts.onekeyBtn.visible = cards.system.operations.allPills !== undefined && !isDone;
    showRedPoint(parts.onekeyBtn, cards.rules.allPills(card.sonType).ok);
  }

  protected updateRewardBox({ sonType }: UpgradeTemp): void {
    const visible = this.cards.rules.gift(sonType).ok;
    this.parts.boxBtn.set({ visible, state: visible ? ClaimState.Claimable : ClaimState.Unreached });
  }

  /** A god-ware takes the place of all the controls that make its card grow. */
  protected showLxGodware({ sonType }: UpgradeTemp): void {
    const { godwareImg, upStarBtn, awakeBtn, pillRow, boxBtn } = this.parts;
    const godware = this.cards.godwareRow(sonType);
    godwareImg.visible = godware !== undefined;
    if (!godware) return;
    godwareImg.source = cardSystemIcons.getLxGodwareAdvImg(godware.icon ?? 0);
    for (const control of [upStarBtn, awakeBtn, pillRow, boxBtn]) control.visible = false;
  }

  // Buttons

  protected __upstarBtnHandler(card: UpgradeTemp): void {
    raiseStar(this.cards, card);
  }

  protected __attrBtnHandler({ sonType }: UpgradeTemp): void {
    popOver(CardAttrPop, sonType, this.cards);
  }

  protected __showHandler(card: UpgradeTemp): void {
    showInChat(this.cards, card);
  }

  protected __illBtnHandler({ sonType }: UpgradeTemp): void {
    actOn(this.cards.rules.wear(sonType), () => {
      showTip("imm7");
      this.cards.requests.useSkin(sonType);
    });
  }

  protected __rewardHandler({ masType, sonType, qua = 0 }: UpgradeTemp): void {
    actOn(this.cards.rules.gift(sonType), () => void App.ui.showPopup("ActivityRewardView", masType, sonType, qua));
  }

  protected __openAwakeHandler(card: UpgradeTemp): void {
    const { cards } = this;
    const atTop = cards.getAwakeStar(card.sonType) >= (cards.awakeRow(card.sonType)?.maxgrade ?? 0);
    if (atTop) showTip("public014");
    else popOver(CpBeautyAwakePopUI, card);
  }

  /** With nothing for this card, it moves on to one that can swallow something. */
  protected __onekeyhandler({ sonType }: UpgradeTemp): void {
    const { rules, requests } = this.cards;
    const verdict = rules.allPills(sonType);
    const next = verdict.ok ? -1 : this.nextCanSwallow();
    if (next >= 0) {
      this.parts.cardList.select(next);
      return;
    }
    actOn(verdict, () => {
      requests.onekeyUsepill(sonType);
      showTip("swa9");
    });
  }

  /** The place in the list of a card that can swallow something, or -1. */
  protected nextCanSwallow(): number {
    return this.parts.cardList.items.findIndex(({ card }) => this.cards.rules.allPills(card.sonType).ok);
  }
}

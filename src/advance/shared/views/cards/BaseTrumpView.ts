import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ArrayCollection, type DisplayObject } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { ClaimState } from "@/widgets/kit/claimState";
import { cardBackdrop } from "../../advanceArt";
import type { CardManager } from "../../CardManager";
import { cardTabs, countHeld } from "../../cardTabs";
import { cardSystemIcons } from "../../icons";
import { starAttrs } from "../../rules/cardAttrs";
import { starStock } from "../../rules/starRules";
import { pillKindsOf } from "../../rules/upgradeRows";
import { itemShowSlot } from "../../slots";
import { actOn } from "../actOn";
import { attrText } from "../attrText";
import { addPageLinks } from "../parts/addPageLinks";
import { popOver } from "../popOver";
import { CardAttrPop } from "../popups/CardAttrPop";
import { CpBeautyAwakePopUI } from "../popups/CpBeautyAwakePopUI";
import { type TrumpViewParts, trumpViewSkin } from "./BaseTrumpView.skin";
import { raiseStar } from "./raiseStar";
import { StarSwallowBtn } from "./StarSwallowBtn";
import { showInChat } from "./showInChat";

const FULL = 100;
const WHEEL_QUALITY = 3;
const WHEEL_INTERVAL_MS = 100;

/** The card page of a card system: its cards by kind, and the selected one's look, stars, pills and awakening. */
export class BaseTrumpView extends BaseUI<TrumpViewParts> {
  protected curStarTemp: UpgradeTemp | undefined;
  private allCardListData = new Map<number, UpgradeTemp[]>();
  /** The star that the page shows, by which it tells that one was gained. */
  private starGrade = 0;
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
    this.selectFirst((card) => card.sonType === sonType);
  }

  protected override initView(): void {
    addPageLinks(this.parts.linkGroup, "cards", this.cards);
  }

  protected override initEvent(): void {
    const { cards, parts } = this;
    const onTap = (target: DisplayObject, handler: (card: UpgradeTemp) => void) =>
      this.onTap(target, () => this.curStarTemp && handler.call(this, this.curStarTemp));

    onTap(parts.upStarBtn, (card) => raiseStar(cards, card));
    onTap(parts.attrBtn, ({ sonType }) => popOver(CardAttrPop, sonType, cards));
    onTap(parts.showBtn, (card) => showInChat(cards, card));
    onTap(parts.illBtn, this.__illBtnHandler);
    onTap(parts.boxBtn, this.__rewardHandler);
    onTap(parts.awakeBtn, this.__openAwakeHandler);
    onTap(parts.onekeyBtn, this.__onekeyhandler);
    this.addEnginEvent(parts.toggleBtnList, "change", () => this.showTab());
    this.addEnginEvent(parts.cardList, "change", this.__selectCardHandler);
    this.refreshOn(cards.events, this.__starInfoUpdate);
  }

  protected override initData(): void {
    const { cards } = this;
    this.allCardListData = cardTabs(cards);
    this.parts.toggleBtnList.items = [...this.allCardListData.keys()].map((index) => ({ index, cards }));
    if (!this.selectFirst((card) => cards.dots.card(card))) this.showTab();
  }

  /** Draws the selected card. */
  protected updateView(card: UpgradeTemp): void {
    const { cards, parts } = this;
    const { sonType } = card;
    const owned = this.starGrade > 0;
    const isWorn = cards.shownCard() === sonType;
    parts.attrBtn.visible = owned;
    parts.showBtn.visible = owned && itemShowSlot.get() !== undefined;
    parts.illBtn.set({ visible: cards.rules.wear(sonType).ok, enabled: !isWorn });
    parts.illBtn.label = Language.getString(isWorn ? "advance_worn" : "advance_wear");
    parts.power.update(cards.cardPower(card));
    parts.godForce.value = cards.cardGodForce(card);
    parts.baseAttrLab.richText = attrText({ ...starAttrs(card, Math.max(1, this.starGrade)), god_force: 0 });
    parts.specialAttr.upgradeTemp = card;
    this.updateStarGroup(card);
    this.updateControls(card);
  }

  /** Selects the first card that passes, in whichever tab, and answers whether there is one. */
  private selectFirst(test: (card: UpgradeTemp) => boolean): boolean {
    const tab = [...this.allCardListData.values()].findIndex((cards) => cards.some(test));
    if (tab < 0) return false;
    this.parts.toggleBtnList.selectedIndex = tab;
    this.showTab(test);
    return true;
  }

  private showTab(isWanted = (card: UpgradeTemp) => this.cards.dots.card(card)): void {
    const { cards } = this;
    const { toggleBtnList, cardList } = this.parts;
    const rows = [...(this.allCardListData.get(toggleBtnList.selectedItem?.index ?? 0) ?? [])].sort(cards.cardSort);
    cardList.dataProvider = new ArrayCollection(rows.map((card) => ({ cards, card })));
    cardList.selectedIndex = Math.max(0, rows.findIndex(isWanted));
    cardList.scrollToIndex(cardList.selectedIndex);
    this.__selectCardHandler();
    this.playEntrance(toggleBtnList.selectedIndex);
  }

  private playEntrance(tab: number): void {
    if (!App.gamesetting.tweenPlay || this.enteredTabs.has(tab)) return;
    const { boxBtn, upStarBtn, showBtn, capUp } = this.parts;
    this.enteredTabs.add(tab);
    for (const [index, button] of [upStarBtn, boxBtn, showBtn].entries()) TweenPlugin.showRewardTween(button, index);
    TweenPlugin.bubblePopTween(capUp);
  }

  private __selectCardHandler(): void {
    const { cards, parts } = this;
    const card = parts.cardList.selectedItem?.card;
    this.curStarTemp = card;
    if (!card) return;
    this.starGrade = cards.getStarGrade(card.sonType);
    parts.figure.show(cards.system, card);
    parts.nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
    parts.swallowGroup.disposeChildren();
    for (const { kind } of pillKindsOf(card)) parts.swallowGroup.addChild(new StarSwallowBtn(cards, card, kind));
    parts.bgImg.source = cardBackdrop(card.qua ?? 0);
    this.updateView(card);
    if (App.gamesetting.tweenPlay) parts.specialAttr.mpTween();
  }

  private __starInfoUpdate(): void {
    const card = this.curStarTemp;
    if (!card) return;
    const star = this.cards.getStarGrade(card.sonType);
    // A first star has a show of its own.
    if (star > 1 && star !== this.starGrade) this.playUpStarEffect(card);
    this.starGrade = star;
    this.updateView(card);
  }

  private updateStarGroup(card: UpgradeTemp): void {
    const { upStarBtn } = this.parts;
    const { need, own, substitute } = starStock(card, this.starGrade, countHeld);
    const held = own.count + substitute.count;
    const atTop = this.starGrade >= card.maxgrade;
    upStarBtn.set({
      star: this.starGrade,
      maxGrade: atTop,
      label: atTop ? Language.getString("imm21") : `${held}/${need}`,
      progress: atTop ? FULL : Math.min(FULL, Math.floor((held / need) * FULL)),
    });
    showRedPoint(upStarBtn, this.cards.rules.star(card.sonType).ok);
  }

  /** A god-ware takes the place of all the controls that make its card grow. */
  private updateControls(card: UpgradeTemp): void {
    const { cards, parts } = this;
    const { rules } = cards;
    const { sonType } = card;
    const godware = cards.godwareRow(sonType);
    const awakens = rules.awakens(sonType);
    parts.godwareImg.visible = godware !== undefined;
    if (godware) parts.godwareImg.source = cardSystemIcons.getLxGodwareAdvImg(godware.icon ?? 0);

    parts.capUp.card = godware ? undefined : card;
    parts.upStarBtn.visible = !godware && !awakens;
    parts.awakeGroup.visible = !godware && awakens;
    parts.awakeStars.set({ maximum: cards.awakeRow(sonType)?.maxgrade ?? 0, value: cards.getAwakeStar(sonType) });
    showRedPoint(parts.awakeBtn, rules.awake(sonType).ok);

    parts.pillRow.visible = !godware && pillKindsOf(card).length > 0;
    parts.onekeyBtn.visible = cards.system.operations.allPills !== undefined;
    showRedPoint(parts.onekeyBtn, rules.allPills(sonType).ok);

    parts.boxBtn.visible = !godware && rules.gift(sonType).ok;
    parts.boxBtn.state = parts.boxBtn.visible ? ClaimState.Claimable : ClaimState.Unreached;
  }

  private playUpStarEffect({ attrid }: UpgradeTemp): void {
    const { figure, upStarBtn } = this.parts;
    SuccessTips.playEffect(SuccessTips.shengxing);
    if (attrid) upStarBtn.setUpstarTips(attrid + 1);
    if (!App.gamesetting.isHigher(WHEEL_QUALITY)) return;
    const wheel = App.uiEffFactory.getBurst(
      EffectData.UI_FALUN,
      figure.width / 2,
      figure.height / 2,
      WHEEL_INTERVAL_MS,
    );
    figure.addChildAt(wheel, 1).includeInLayout = false;
  }

  private __illBtnHandler({ sonType }: UpgradeTemp): void {
    actOn(this.cards.rules.wear(sonType), () => this.cards.requests.useSkin(sonType));
  }

  private __rewardHandler({ sonType }: UpgradeTemp): void {
    actOn(this.cards.rules.gift(sonType), () => this.cards.requests.claimGift(sonType));
  }

  private __openAwakeHandler(card: UpgradeTemp): void {
    const { cards } = this;
    if (cards.getAwakeStar(card.sonType) < (cards.awakeRow(card.sonType)?.maxgrade ?? 0))
      popOver(CpBeautyAwakePopUI, card);
    else showTip("public014");
  }

  /** With nothing for this card, it moves on to one that can swallow something. */
  private __onekeyhandler({ sonType }: UpgradeTemp): void {
    const { rules, requests } = this.cards;
    const { cardList } = this.parts;
    const verdict = rules.allPills(sonType);
    const next = verdict.ok ? -1 : cardList.items.findIndex(({ card }) => rules.allPills(card.sonType).ok);
    if (next >= 0) {
      cardList.select(next);
      return;
    }
    actOn(verdict, () => {
      requests.onekeyUsepill(sonType);
      showTip("swa9");
    });
  }
}

/*
 * Shows the selected card and turns taps into popups and requests. The selection of cardList
 * decides what is drawn: a new slot refills the list, picks a card and redraws, while a game event
 * refreshes the list and redraws without making the companion talk. updateView is the one path for
 * drawing, and its steps depend on their order. Between redraws the page remembers just the card
 * and star last drawn, from which it tells a gained star.
 */
import { attrText } from "@/advance/shared/attrText";
import { awakening } from "@/advance/shared/awakening";
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { cardSystemIcons } from "@/advance/shared/icons";
import { starGain } from "@/advance/shared/nextGain";
import { itemShowSlot } from "@/advance/shared/slots";
import { showStarStock } from "@/advance/shared/views/cards/showStarStock";
import { App } from "@/core/App";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import type { ParamsOf, Popup, PopupClass } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { popInSides } from "@/widgets/effects/popInSides";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ClaimState } from "@/widgets/kit/claimState";
import { relist } from "@/widgets/rows/relist";
import { elementSeal, slotScenery } from "../../frame/shikigamiPictures";
import { SeekingPageView } from "../../frame/views/SeekingPageView";
import { SkgmGiftPop } from "../../frame/views/SkgmGiftPop";
import { CompanionGroups } from "../../groups/CompanionGroups";
import { giftsOf } from "../../growth/gifts";
import { sendCardUse } from "../../growth/growthOwners";
import { HongMengBodyPopUI } from "../../hongmeng/views/HongMengBodyPopUI";
import { LegendSkgmUpStarPop } from "../../legend/views/LegendSkgmUpStarPop";
import { GiftKind, ShikigamiSwitch, SkgmType } from "../../model/protocol";
import { cardRow, isLegend, presentRow, slotOf } from "../../model/rules";
import { listedCards } from "../listedCards";
import { raiseCardStar } from "../raiseCardStar";
import { STAR_EVENTS, starChecks } from "../redPoints";
import { ShikigamiAttrPop } from "./ShikigamiAttrPop";
import { ShikigamiSkillTips } from "./ShikigamiSkillTips";
import { type UpstarParts, upstarSkin } from "./ShikigamiUpstar.skin";
import { SkgAwakePopUI } from "./SkgAwakePopUI";

/**
 * The parameters are typed by the popup's class, so a call with the wrong arguments does not
 * compile.
 */
function popUp<P extends Popup>(popup: PopupClass<P>, ...params: ParamsOf<P>): void {
  App.ui.popup(UIConst.SHIKIGAMI, popup, null, ...params);
}

/** The page of the cards: activating, starring, awakening and fielding the companions of each slot. */
export class ShikigamiUpstar extends SeekingPageView<UpstarParts> {
  /** The card and the star that the page shows, by which it tells that one was gained. */
  private shown = { card: 0, star: 0 };

  constructor() {
    super("ShikigamiUpstar", upstarSkin);
  }

  /**
   * Undefined when the slot lists no card; updateView and the taps then do nothing.
   */
  private get currTemp(): UpgradeTemp | undefined {
    return this.parts.cardList.selectedItem;
  }

  protected override hasRedPoint(slot: number): boolean {
    return starChecks.checkSKMTopItemRed2(slot);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { parts } = this;
    // Reads the card at the moment of the tap, not when the handler is bound, so the handlers need
    // no rebinding when the selection changes. The methods are passed unbound, which is why they
    // are called with this.
    const onTap = (target: DisplayObject, handler: (card: UpgradeTemp) => void) =>
      this.onTap(target, () => this.currTemp && handler.call(this, this.currTemp));

    this.addEnginEvent(parts.cardList, "change", this.__selectedHandler);
    onTap(parts.figure, this.talk);
    onTap(parts.upstarBtn, this.__upstarBtnHandler);
    onTap(parts.useBtn, this.__useHandler);
    onTap(parts.showBtn, this.__showHandler);
    onTap(parts.awakeBtn, this.__awakeHandler);
    onTap(parts.attrBtn, ({ sonType }) => popUp(ShikigamiAttrPop, sonType));
    onTap(parts.storyBtn, ({ sonType }) => popUp(SkgmGiftPop, GiftKind.Story, sonType));
    onTap(parts.skillBtn, (card) => popUp(ShikigamiSkillTips, card));
    onTap(parts.hmBtn, ({ sonType }) => popUp(HongMengBodyPopUI, sonType));
    onTap(
      parts.boxBtn,
      ({ sonType, qua = 0 }) => void App.ui.showPopup("ActivityRewardView", SkgmType.Card, sonType, qua),
    );
    // The same events that the tab's red dot follows, so the page and its dot are refreshed on the
    // same occasions.
    this.refreshOn(STAR_EVENTS, this.__updateHandler);
  }

  protected override initData(): void {
    super.initData();
    // Grouped as in the skin: the first three stand in the left column, the others in the right.
    const { useBtn, attrBtn, storyBtn, skillBtn, hmBtn, showBtn } = this.parts;
    popInSides([useBtn, attrBtn, storyBtn], [skillBtn, hmBtn, showBtn]);
  }

  protected override slotChanged(): void {
    this.updateShikigamiList();
  }

  /** A hidden card comes to light with its item, which may drop while the page is open. */
  private __updateHandler(): void {
    // The list comes first, because updateView reads the selected card from it.
    relist(this.parts.cardList, this.listed());
    this.updateView();
  }

  /**
   * Sorting in place is harmless to the source here, since the filter in listedCards has already
   * made a new array.
   */
  private listed(): UpgradeTemp[] {
    return listedCards(this.selectSubType).sort(App.shikigami.cardSort);
  }

  /** Lists the slot's cards, and turns to the first that has anything to do. */
  private updateShikigamiList(): void {
    const { cardList, bgImg } = this.parts;
    const cards = this.listed();
    // Gives -1 when no card has a dot, which Math.max below turns into 0, the first card. With
    // dots on the third and fifth cards it gives 2, so the third is selected.
    const dotted = cards.findIndex(({ sonType }) => starChecks.checkSKMCardRed1(sonType));
    bgImg.source = slotScenery(this.selectSubType);
    cardList.set({ items: cards, selectedIndex: Math.max(0, dotted) });
    cardList.scrollToIndex(cardList.selectedIndex);
    // Called directly and not left to a change event: index 0 in one slot and index 0 in the next
    // are different cards, though the index stays the same.
    this.__selectedHandler();
  }

  private __selectedHandler(): void {
    this.updateView();
    if (this.currTemp) this.talk(this.currTemp);
  }

  /** Only an owned companion has something to say. */
  private talk(card: UpgradeTemp): void {
    // For a card without a star the figure gets 0 in place of the sonType, but still gets the
    // slot.
    const isOwned = App.shikigami.getStarByType(card.sonType) > 0;
    this.parts.figure.talk(slotOf(card), isOwned ? card.sonType : 0);
  }

  /**
   * The order of the steps matters. updateButtons and updateStarGroup set visibility from the
   * card's own state, and showLxGodware then hides what a god-ware's card must not offer; run
   * earlier, its work would be undone. celebrate comes last, as it compares with the previous
   * drawing and plays on parts that must be up to date.
   */
  protected override updateView(): void {
    const card = this.currTemp;
    if (!card) return;
    const { shikigami } = App;
    const { parts } = this;
    const star = shikigami.getStarByType(card.sonType);
    this.showCard(card);
    parts.power.update(shikigami.getCardCap(card));
    parts.godForce.value = shikigami.getSkgmGodForce(card.sonType);
    parts.capUp.card = card;
    parts.talents.card = card;
    // god_force is set to 0 in the text because the godForce part shows that value by itself.
    parts.attrLab.richText = attrText({ ...sumAttrs(shikigami.shownAttrs(card)), god_force: 0 });
    this.updateButtons(card, star);
    this.updateStarGroup(card, star);
    this.showLxGodware(card);
    // A new star flashes, and so has to be lit by now.
    this.celebrate(card, star);
  }

  private showCard(card: UpgradeTemp): void {
    const { typeImg, nameLab, quaImg, figure, skillBtn } = this.parts;
    // Name, figure and skill follow the life that the legend has reached, while the shown quality
    // comes from getLegendSkgmQua, which is asked with the original card.
    const present = presentRow(card, App.shikigami.getLegendSKgmGrade(card.sonType));
    const skill = TemplateManager.getSkillTempById(present.skillid ?? 0);
    // True only for an owned card whose slot has a grade above 0; one without the other is not
    // enough.
    const fights = App.shikigami.getStarByType(card.sonType) > 0 && App.shikigami.getGradeByType(slotOf(card)) > 0;
    typeImg.source = elementSeal(slotOf(card));
    const quality = App.shikigami.getLegendSkgmQua(card);
    nameLab.set({ text: present.name ?? "", quality });
    quaImg.show(quality, isLegend(card));
    figure.showCard(present);
    skillBtn.show(IconManager.getSkillIconByIcon(skill?.icon ?? 0), Language.getString("advance_skill"), fights);
    // Set to undefined for other cards, so that a legend's quality does not stay on the button
    // when the selection moves on.
    skillBtn.legendQuality = isLegend(card) ? present.qua : undefined;
  }

  private updateButtons(card: UpgradeTemp, star: number): void {
    const { useBtn, attrBtn, storyBtn, hmBtn, showBtn, boxBtn, bmSkgmGroup } = this.parts;
    const { shikigami } = App;
    const slot = slotOf(card);
    // Here 0 is the answer that means the reward can be taken, so the result must be compared and
    // not tested for truth.
    const hasBox = star > 0 && shikigami.canGetReward(SkgmType.Card, card.sonType) === 0;
    // Offered for an owned card in a slot with a grade, unless it is already in use: with the fox
    // fielded, an owned lion of the same slot gets the button and the fox does not.
    useBtn.visible = star > 0 && shikigami.getGradeByType(slot) > 0 && shikigami.getUseSubType(slot) !== card.sonType;
    attrBtn.visible = star > 0;
    showBtn.visible = star > 0 && itemShowSlot.get() !== undefined;
    // Unlike the other buttons here, this one does not ask for a star: having story gifts is
    // enough.
    storyBtn.visible = giftsOf(GiftKind.Story, card.sonType).length > 0;
    showRedPoint(storyBtn, starChecks.checkGodStoryEnterRed(card.sonType));
    hmBtn.visible = star > 0 && shikigami.hasHongmeng(card.sonType) && isopen(ShikigamiSwitch.Hongmeng, false);
    showRedPoint(hmBtn, starChecks.checkGodHmEnterRed(card.sonType));
    boxBtn.set({ visible: hasBox, state: hasBox ? ClaimState.Claimable : ClaimState.Unreached });
    bmSkgmGroup.setStype(card.sonType);
  }

  /** At the last star, awakening takes the place of the star button. */
  private updateStarGroup(card: UpgradeTemp, star: number): void {
    const { upstarBtn, awakeBtn } = this.parts;
    // Undefined as long as the star button applies, so exactly one of the two buttons is visible
    // after this step.
    const state = awakening(card);
    upstarBtn.visible = state === undefined;
    awakeBtn.visible = state !== undefined;
    if (state) awakeBtn.show(state.star, state.row.maxgrade);
    showRedPoint(awakeBtn, state?.verdict.ok ?? false);
    // The star button is filled even while awakening hides it, so it holds no values of an earlier
    // card.
    showStarStock(upstarBtn, card, star);
    showRedPoint(upstarBtn, starChecks.checkSKMStarBtnRed(card.sonType));
  }

  /** The card that a god-ware grants does not grow by itself. */
  private showLxGodware({ sonType }: UpgradeTemp): void {
    const { advImg, upstarBtn, awakeBtn, talents, storyBtn, hmBtn, skillBtn } = this.parts;
    const godware = CompanionGroups.instance.godwareRow(sonType);
    advImg.visible = godware !== undefined;
    // These are set both ways because no other step of the page sets their visibility. The four
    // controls below are only hidden, since updateButtons and updateStarGroup set them afresh at
    // the next redraw.
    skillBtn.visible = talents.visible = godware === undefined;
    if (!godware) return;
    advImg.source = cardSystemIcons.getLxGodwareAdvImg(godware.icon ?? 0);
    for (const control of [upstarBtn, awakeBtn, storyBtn, hmBtn]) control.visible = false;
  }

  /** Tells what the card has gained since it was last drawn. */
  private celebrate({ sonType: card }: UpgradeTemp, star: number): void {
    const row = cardRow(card);
    const before = this.shown;
    // Stored before the test, so a further event with the same star plays nothing. Going from 2 to
    // 3 on one card plays the gain between them, as 3 > max(1, 2). Going from 0 to 1 does not, as
    // 1 > 1 fails, and neither does turning to another card with more stars.
    this.shown = { card, star };
    // A first star has a show of its own.
    const isRisen = card === before.card && star > Math.max(1, before.star);
    if (row && isRisen) this.playUpStarEffect(starGain(row, before.star, star));
  }

  private playUpStarEffect(gain: MaybeAttrs): void {
    const { figure, upstarBtn } = this.parts;
    figure.makeEntrance();
    SuccessTips.playEffect(SuccessTips.shengxing);
    upstarBtn.flashStar();
    upstarBtn.setUpstarTips(gain);
    // Only the wheel depends on the display quality; the entrance, the message and the flash have
    // been played by now.
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    const wheel = App.uiEffFactory.getBurst(EffectData.UI_FALUN, figure.width / 2, figure.height / 2);
    // The wheel goes in at index 1 among the figure's children and is kept out of the layout, so
    // the burst does not shift them.
    figure.addChildAt(wheel, 1).includeInLayout = false;
  }

  // Buttons

  private __upstarBtnHandler(card: UpgradeTemp): void {
    // A legend between its first and last star opens its own popup. With a maxgrade of 5 that is
    // stars 1 to 4; at 0, where it is activated, and at 5 it takes the common way.
    const star = App.shikigami.getStarByType(card.sonType);
    if (isLegend(card) && star > 0 && star < card.maxgrade) popUp(LegendSkgmUpStarPop, card);
    else raiseCardStar(card);
  }

  private __useHandler(card: UpgradeTemp): void {
    App.sound.playEff(SoundIds.click_3);
    // No check for the card already in use is needed here, as updateButtons hides the button for
    // it. The tip follows at once, without waiting for an answer.
    sendCardUse(card.sonType);
    showTip("imm7");
  }

  private __awakeHandler(card: UpgradeTemp): void {
    const state = awakening(card);
    if (!state) return;
    // After the last awakening the button stays visible, but a tap gives only a tip.
    if (state.star >= state.row.maxgrade) showTip("public014");
    else popUp(SkgAwakePopUI, card);
  }

  private __showHandler({ sonType }: UpgradeTemp): void {
    const { shikigami } = App;
    const star = shikigami.getStarByType(sonType);
    // mv, star and gr all carry the same star count.
    const card = { mt: SkgmType.Card, st: sonType, mv: star, star, gr: star, jt: 0, sw: 0 };
    // cap is taken from getStarCapByType, not from getCardCap, which feeds the power on the page,
    // so the two numbers need not agree.
    const worth = { cap: shikigami.getStarCapByType(sonType), life_grade: shikigami.getLegendSKgmGrade(sonType) };
    const totals = { p1: shikigami.getAllCap(), p2: shikigami.getActiveSkgNum(), p3: 0, p4: 0 };
    confirmItemShow({ ...card, ...worth, ...totals });
  }
}

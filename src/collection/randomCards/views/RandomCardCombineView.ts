/*
 * Runs the combination of two spare cards, from choosing them through the preview to the result.
 * The chosen ids are kept in `App.rc.combCards`, and events make `updateCards` draw both sides
 * anew from them. `combine` sends the pair and marks the view as waiting, and the result event
 * then leads to `showResult`. While a result is visible, the main button starts over instead of
 * combining.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, Tween } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { affixesOf, isSkillAffix, sortByCap } from "../affixes";
import type { RandomCard } from "../protocol";
import { RANDOM_CARD_EVENTS } from "../RandomCardManager";
import { RandomCardMsgProxy } from "../RandomCardMsgProxy";
import { cardPower } from "../RandomCardState";
import { randomCardChecks } from "../redPoints";
import { cardName } from "./cardTexts";
import { type CombineParts, combineSkin } from "./RandomCardCombineView.skin";
import { pickCard } from "./RandomCardPickPop";

/** An empty slot turns over, and the new card is on its other side. */
const FOLD_MS = 100;
/**
 * Together with the fold, the turn takes 350 ms.
 */
const UNFOLD_MS = 250;
/**
 * The sides are also indexes into `combCards` and `pair`. They must stay 0 and 1, because `pick`
 * finds the other side as `1 - side`.
 */
const LEFT = 0;
const RIGHT = 1;

/** Makes one card of two. The preview lists all that the new one may carry. */
export class RandomCardCombineView extends BaseUI<CombineParts> {
  private readonly guard = new TapGuard();
  /**
   * Set when this view sends a request and cleared by its result, so a result that was not asked
   * for here is ignored.
   */
  private isWaiting = false;

  constructor() {
    super("RandomCardCombineView", combineSkin);
  }

  /** One that has been placed since it was chosen is no longer there. */
  private get cards(): (RandomCard | undefined)[] {
    const spare = App.rc.spareCards();
    // Ids are kept instead of cards, and each read looks them up among the spare ones. An id that
    // is not found gives an empty side.
    return [LEFT, RIGHT].map((side) => spare.find(({ id }) => id === App.rc.combCards[side]));
  }

  /** Both cards, once they are chosen. */
  private get pair(): [RandomCard, RandomCard] | undefined {
    const [left, right] = this.cards;
    return left && right ? [left, right] : undefined;
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.onTap(parts.leftItem, () => this.pick(LEFT));
    this.onTap(parts.rightItem, () => this.pick(RIGHT));
    this.onTap(parts.autoBtn, this.pickBoth);
    this.onTap(parts.combineBtn, this.combine);
    parts.previewBox.on("change", this.togglePreview, this);
    // Redraws on a new choice and on changes to the cards, since either can empty or fill a side.
    this.refreshOn([GEvent.RANDOM_CARD_CHECK_COM, ...RANDOM_CARD_EVENTS], this.updateCards);
    // The event carries a list, of which the first card is shown. An empty list does nothing.
    this.addGevent(GEvent.RANDOM_CARD_COM_RESULT, ([card]) => card && this.showResult(card));
    bindRedPoint(parts.autoBtn, randomCardChecks.checkRandComTogRed, RANDOM_CARD_EVENTS);
  }

  protected override initData(): void {
    TweenPlugin.showBtnTween(this.parts.autoBtn);
    this.startOver();
  }

  private startOver(): void {
    const { parts } = this;
    // Both lists outlive the view in the manager, so they are emptied here, or an old choice would
    // appear again.
    App.rc.combCards = [];
    App.rc.combAutoCards = [];
    parts.combineBtn.label = Language.getString("store012");
    parts.resultGroup.visible = false;
    parts.previewBox.visible = true;
    // Done before `updateCards`, which reads from the groups' visibility whether to show the hint
    // and whether to leave the preview.
    this.turnTo(false);
    this.updateCards();
  }

  /** Turns to the preview, or back to the two cards. */
  private turnTo(isPreview: boolean): void {
    const { previewBox, inputGroup, previewGroup } = this.parts;
    // The box is set along with the group, so its tick stays right when code and not the player
    // turns the page.
    previewBox.selected = previewGroup.visible = isPreview;
    inputGroup.visible = !isPreview;
  }

  private updateCards(): void {
    const { parts } = this;
    const [left, right] = this.cards;
    const hasDot = randomCardChecks.checkRandComTogRed();
    parts.leftItem.show(left, hasDot);
    parts.rightItem.show(right, hasDot);
    parts.leftView.show(left);
    parts.rightView.show(right);
    const isFull = App.player.isBagFull(BagType.HeldRandomCards);
    parts.hintLab.text = Language.getString(isFull ? "rc_bag_full" : "rc_hint");
    // The hint is for an empty start: one chosen card or a visible result hides it.
    parts.hintLab.visible = !left && !right && !parts.resultGroup.visible;
    showRedPoint(parts.combineBtn, hasDot && this.pair !== undefined);
    // A preview needs two cards. If one is gone, the view returns to the inputs.
    if (parts.previewGroup.visible && !this.pair) this.turnTo(false);
  }

  private choose(side: number, card: RandomCard | undefined): void {
    // Stores the id, or undefined to clear the side. The event then brings about the redraw.
    App.rc.combCards[side] = card?.id;
    DispatcherManager.dispatch(GEvent.RANDOM_CARD_CHECK_COM);
  }

  private pick(side: number): void {
    // The card of the other side is left out of the list, so that one card cannot be combined with
    // itself.
    const other = App.rc.combCards[1 - side];
    pickCard(
      App.rc.spareCards().filter(({ id }) => id !== other),
      (card) => this.choose(side, card),
    );
  }

  /** Offers the two weakest cards, and the next ones if it is asked again. */
  private pickBoth(): void {
    if (this.parts.resultGroup.visible) this.startOver();
    const { rc } = App;
    const spare = rc.spareCards().sort((a, b) => cardPower(a) - cardPower(b));
    const fresh = spare.filter(({ id }) => !rc.combAutoCards.includes(id));
    // Weakest first, passing over pairs already offered. With five spare cards a to e, the taps
    // give a and b, then c and d. Then e alone is fresh, so it begins again with a and b.
    const [left, right] = fresh.length > 1 ? fresh : spare;
    if (!left || !right) {
      showTip("rc_too_few");
      return;
    }
    // Beginning again also forgets the earlier offers. Otherwise too few cards would be fresh on
    // the next tap, and the first pair would come back each time.
    rc.combAutoCards = [...(fresh.length > 1 ? rc.combAutoCards : []), left.id, right.id];
    rc.combCards = [left.id, right.id];
    DispatcherManager.dispatch(GEvent.RANDOM_CARD_CHECK_COM);
    // `updateCards` does not fill the preview lists, so an open preview must be refreshed for the
    // new pair.
    if (this.parts.previewGroup.visible) this.showPreview();
  }

  private togglePreview(): void {
    const { previewBox } = this.parts;
    if (!this.pair) {
      // The box has already ticked itself by now, so the tick is taken back when there is nothing
      // to preview.
      previewBox.selected = false;
      showTip("rc_27");
      return;
    }
    this.turnTo(previewBox.selected);
    this.showPreview();
  }

  private showPreview(): void {
    const { parts, pair } = this;
    if (!pair) return;
    const [left, right] = pair;
    const offered = App.rc.combineRandomCard(affixesOf(left), affixesOf(right)).sort(sortByCap);
    const skills = offered.filter(isSkillAffix);
    const others = offered.filter((affix) => !isSkillAffix(affix));
    // The higher star of the two decides the description: stars 3 and 5 give 5. A card without a
    // star counts as 1.
    const desc = App.rc.getDescByStar(Math.max(left.p3 ?? 1, right.p3 ?? 1));
    // The left card remains, so the new one is of its type.
    parts.preDescLab.text = Language.getString("rc_29", cardName(left), desc);
    // An empty section is hidden with its heading.
    parts.skillGroup.visible = skills.length > 0;
    parts.attrGroup.visible = others.length > 0;
    parts.skillList.items = skills;
    parts.attrList.items = others;
  }

  private combine(): void {
    const { pair } = this;
    // A double tap would put the new card away before anybody has seen it.
    if (this.guard.waiting) return;
    // The same button closes a shown result. This is tested before the pair, which is empty by
    // then and would only bring up the tip.
    if (this.parts.resultGroup.visible) {
      this.startOver();
    } else if (!pair) {
      showTip("rc_27");
    } else if (this.guard.accept()) {
      // Set before the request goes out, so the answer is sure to find it.
      this.isWaiting = true;
      RandomCardMsgProxy.combine(pair[LEFT].id, pair[RIGHT].id);
    }
  }

  private showResult(card: RandomCard): void {
    const { parts } = this;
    // Drops results this view did not ask for, and further ones while a card is still on display.
    if (!this.isWaiting || parts.resultGroup.visible) return;
    this.isWaiting = false;
    SuccessTips.playEffect(SuccessTips.hecheng);
    // Cleared so that later card events find no pair. Then `updateCards` puts no red dot on the
    // button while the result is shown.
    App.rc.combCards = [];
    parts.inputGroup.visible = parts.previewGroup.visible = parts.previewBox.visible = false;
    parts.hintLab.visible = false;
    parts.resultGroup.visible = true;
    // The item starts empty and gets its card halfway through the turn, while the summary is
    // filled at once.
    parts.resultItem.show(undefined);
    parts.resultView.show(card);
    parts.combineBtn.label = Language.getString("rc_again");
    showRedPoint(parts.combineBtn, false);
    // The width is first set back to full, whatever an earlier turn left. The card is swapped in
    // at width 0, where the change cannot be seen.
    Tween.get(parts.resultItem.set({ scaleX: 1 }))
      .to({ scaleX: 0 }, FOLD_MS)
      .call(() => parts.resultItem.show(card))
      .to({ scaleX: 1 }, UNFOLD_MS, Ease.quadOut);
  }
}

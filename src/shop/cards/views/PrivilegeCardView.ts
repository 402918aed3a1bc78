/*
 * Shows one privilege card at a time and offers its next step. Choosing a card, by tap or by
 * opening position, redraws the stage and then the rewards and the bottom panel; card and goods
 * updates redraw just the latter two. What is drawn hangs on the step that `App.pc.nextStep` gives
 * for the chosen card. A tap on the button asks for that step anew and either sends a card
 * operation or starts a charge.
 */
import { UpgradeUtils } from "@/advance/shared/UpgradeUtils";
import { cardOf } from "@/advance/show/cardFacts";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { CHARGING_CLOSED, canOrder } from "@/core/player/charging";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { PrivilegeCardMsgProxy } from "../PrivilegeCardMsgProxy";
import { CARD_TYPES, CardOp, cardId } from "../protocol";
import { activationReward, CardStep, dailyReward, freeDaysEnd, isFreeStep, priceOfCard } from "../rules";
import { privilegeCardSkin } from "./PrivilegeCardView.skin";

/**
 * `Buy` and `Keep` are left out on purpose: a step without an operation makes `act` start a
 * charge. `Done` has none either, but its button is hidden.
 */
const OPS: Partial<Record<CardStep, CardOp>> = {
  [CardStep.Activate]: CardOp.Activate,
  [CardStep.ClaimDaily]: CardOp.ClaimDaily,
  [CardStep.ClaimActivation]: CardOp.ClaimActivation,
};

/** The steps that bring the gift of a day, or have brought it. The free days give nothing else. */
const DAILY_STEPS: readonly CardStep[] = [CardStep.Activate, CardStep.ClaimDaily, CardStep.Done];

/** The privilege cards: what each brings at once and day by day, and the button for whatever comes next. */
export class PrivilegeCardView extends BaseUI<PartsOf<typeof privilegeCardSkin>> {
  private readonly guard = new TapGuard();
  /**
   * Kept for `initData`, as the position can come in before the parts exist. Undefined means that
   * nobody asked for a certain card.
   */
  private position: number | undefined;

  constructor() {
    super("PrivilegeCardView", privilegeCardSkin);
  }

  /**
   * Card types count from 1 and the row from 0, so index 0 is card 1.
   */
  private get type(): number {
    return this.parts.topList.selectedIndex + 1;
  }

  /**
   * Before initialisation there is no row to select in, so the position just waits; afterwards an
   * open page turns to the card at once.
   */
  preData(position: number): void {
    this.position = position;
    if (this.initFinish) this.select(position);
  }

  protected override initEvent(): void {
    this.parts.topList.on("change", this.cardSelected, this);
    this.onTap(this.parts.buyBtn, this.act);
    this.refreshOn([GEvent.PRIVILEGE_CARD_UPDATE, GEvent.GOODS_UPDATE], this.updateView);
  }

  /**
   * The row needs its items before a card can be selected. `??` lets a requested position 0 stand,
   * where `||` would start the automatic choice.
   */
  protected override initData(): void {
    this.parts.topList.items = [...CARD_TYPES];
    this.select(this.position ?? this.__autoSelectHandler());
  }

  /** The first card with something to take, else the first that is not active. */
  private __autoSelectHandler(): number {
    // If nothing is due and each card is active, the second search gives -1, which `Math.max`
    // lifts to 0, the first card.
    const due = CARD_TYPES.findIndex(RedPointUtils.checkPrivilegeRed);
    return due >= 0
      ? due
      : Math.max(
          0,
          CARD_TYPES.findIndex((type) => !App.pc.getActvieStatus(type)),
        );
  }

  /**
   * On an array, `in` asks for an index and not for a value, so -1 or a position past the end
   * falls back to the first card. The redraw is called here directly and so does not depend on a
   * change event.
   */
  private select(position: number): void {
    this.parts.topList.selectedIndex = position in CARD_TYPES ? position : 0;
    this.cardSelected();
  }

  /**
   * The stage depends on the card type alone, so it is redrawn here and not on updates, which
   * would also replay the pop of the bubble.
   */
  private cardSelected(): void {
    this.updateAvatarView();
    this.updateView();
  }

  /** The finest thing that the card brings stands on the stage. */
  private updateAvatarView(): void {
    // Takes the first activation reward as the prize. With no reward, or one that is no card,
    // figure, name and bubble are hidden and the method stops early.
    const { figure, namePlate, popGroup, popTxt } = this.parts;
    const [prize] = activationReward(this.type);
    const card = prize && cardOf(prize.tid);
    figure.visible = namePlate.visible = card !== undefined;
    const desc = card ? UpgradeUtils.getSpecialDesc(card) : "";
    popTxt.richText = desc;
    popGroup.visible = desc !== "";
    if (!card) return;
    figure.showCard(card);
    nameCard(namePlate, card);
    if (desc) TweenPlugin.bubblePopTween(popGroup);
  }

  private updateView(): void {
    this.updateRewardView();
    this.updateBottomView();
  }

  /**
   * Card 2 as an example: while it is to be bought, and then while its activation gift waits, the
   * activation reward shows. Once that is taken, the step is `ClaimDaily` or `Done` and the daily
   * one shows. `Keep` shows the activation reward again, as that is what buying card 1 would still
   * bring.
   */
  private updateRewardView(): void {
    const { type } = this;
    const showsDaily = DAILY_STEPS.includes(App.pc.nextStep(type));
    this.parts.rewardGroup.goods = showsDaily ? dailyReward(type) : activationReward(type);
  }

  private updateBottomView(): void {
    const { type } = this;
    const { titleTxt, detailImg, tipTxt, timeTxt, buyBtn, getImg } = this.parts;
    const step = App.pc.nextStep(type);
    const isActive = App.pc.getActvieStatus(type);
    // Without a start time this is 0, which does no harm while the countdown is hidden.
    const { t1 = 0 } = App.pc.serverData;
    const isTrial = type === 1 && App.pc.getIsUseFreeTime();
    // What the card promises does not hold for its free days.
    const givesTrialGift = step === CardStep.Activate || (isTrial && step === CardStep.ClaimDaily);
    detailImg.set({ source: `privilegecard_json.pc_detail_${type}_png`, visible: !givesTrialGift });
    titleTxt.text = Language.getString(isActive ? "pc_7" : "pc_8");
    // Free days begun on a Monday at 15:00 count from that day's midnight, so they end as the next
    // Monday begins.
    timeTxt.set({ visible: isTrial, endSecond: freeDaysEnd(t1) });
    const isForMoney = step === CardStep.Buy || step === CardStep.Keep;
    // Closed charging bars just the two steps that cost money: the tip then says so and the button
    // goes. Free steps keep their button.
    const isBarred = isForMoney && !canOrder(priceOfCard(type) ?? 0);
    tipTxt.richText = isBarred ? Language.getString(CHARGING_CLOSED) : this.tipOf(step);
    buyBtn.set({ smallIcon: "", label: this.labelOf(step), visible: step !== CardStep.Done && !isBarred });
    showRedPoint(buyBtn, isFreeStep(step));
    getImg.visible = step === CardStep.Done;
  }

  /**
   * The count needs both statuses: an active card whose second status is not set still gets the
   * general tip.
   */
  private tipOf(step: CardStep): string {
    const { type } = this;
    if (step === CardStep.Activate) return "";
    const isOpened = App.pc.getActvieStatus(type) && App.pc.getOpenBagStatus(type);
    return isOpened ? Language.getString("pc_6", App.pc.getCountByType(type)) : Language.getString("pc_4_2");
  }

  /**
   * Both claims share the last label. `Done` would get it too, but has no visible button.
   */
  private labelOf(step: CardStep): string {
    if (step === CardStep.Activate) return Language.getString("pc_1");
    if (step === CardStep.Keep) return Language.getString("pc_2", priceOfCard(this.type) ?? 0);
    if (step === CardStep.Buy) return Language.getString("purchase02", priceOfCard(this.type) ?? 0);
    return Language.getString("104");
  }

  /**
   * Reads the step at the time of the tap, so the operation follows the present state and not the
   * last drawing. The configured price is in yuan while the charge is made out in fen, hence the
   * factor. A tap that the guard refuses sends nothing.
   */
  private act(): void {
    const { type } = this;
    if (!this.guard.accept()) return;
    const op = OPS[App.pc.nextStep(type)];
    const yuan = priceOfCard(type) ?? 0;
    if (op) PrivilegeCardMsgProxy.sendActivateCard(op, cardId(type));
    else PlayerMsgProxy.sendCreatChargeWithTicket({ total_fee: yuan * FEN_PER_YUAN, subject: cardId(type) });
  }
}

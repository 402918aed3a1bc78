/*
 * Shows the packs of the first recharge tier by tier and lets the player claim them or go on to
 * pay. The selected tier in btnList is the one state behind the view: the packs are looked up from
 * it each time, and showTier and updateAction draw from them. A change of tier redraws everything,
 * while news of packs or payments touches only the text and the button.
 */
import { cardOf } from "@/advance/show/cardFacts";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { PackStage } from "@/shop/packs/rules";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { chargeText } from "../chargeText";
import { acceptFirstCharge } from "../offerFirstCharge";
import { firstChargeChecks } from "../redPoints";
import { chargeFor, tierPacks } from "../rules";
import { firstChargePop2Skin } from "./FirstChargePop2.skin";

/** What the first recharge brings: for each tier of it a pack a day. */
export class FirstChargePop2 extends BasePopFrame<PartsOf<typeof firstChargePop2Skin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("FirstChargePop2", firstChargePop2Skin);
  }

  private get packs(): readonly GiftPackTemp[] {
    // Without a selection the index finds no item, and tier 0 is asked for in its place.
    const { items, selectedIndex } = this.parts.btnList;
    return tierPacks(items[selectedIndex] ?? 0);
  }

  protected override initEvent(): void {
    const { btnList, getBtn } = this.parts;
    btnList.on("change", this.showTier, this);
    this.onTap(getBtn, this.act);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.RECHARGE_UPDATE], this.updateAction);
  }

  protected override initData(): void {
    const { btnList } = this.parts;
    const tiers = App.frcharge.chargeArr;
    btnList.items = [...tiers];
    // Opens on the first tier with a pack to claim. If only the second is due the index is 1; if
    // none is, findIndex gives -1 and the maximum makes it 0.
    btnList.selectedIndex = Math.max(0, tiers.findIndex(firstChargeChecks.checkFirstCharge2BtnRp));
    // Draws the first tier directly, so the view doesn't depend on a change event from the line
    // above.
    this.showTier();
  }

  private showTier(): void {
    const { figure, namePlate, awardList } = this.parts;
    // Goods that aren't cards map to an empty list and drop out, which leaves the cards in the
    // order of the packs. The first of them is shown, and without one both figure and name are
    // hidden.
    const cards = this.packs.flatMap(({ preview }) => previewGoods(preview)).flatMap(({ tid }) => cardOf(tid) ?? []);
    const [card] = cards;
    figure.visible = namePlate.visible = card !== undefined;
    if (card) {
      figure.showCard(card);
      nameCard(namePlate, card);
    }
    awardList.items = this.packs;
    this.updateAction();
  }

  private updateAction(): void {
    const { packs } = this;
    const { descTxt, getBtn } = this.parts;
    const isPaid = App.playerVo.charge >= chargeFor(packs);
    const isDue = packs.some((pack) => App.directBuy.isPackDue(pack));
    const isOver = packs.every((pack) => App.directBuy.getPackStage(pack) === PackStage.Done);
    descTxt.richText = chargeText("first_charge_desc", packs);
    // The order matters: a pack to claim comes before all else, then a finished tier, then a paid
    // one that waits for its next day. With a charge of 30 against a price of 6, nothing due and
    // packs left, the label is first_tomorrow.
    getBtn.label = Language.getString(
      isDue ? "104" : isOver ? "claim_taken" : isPaid ? "first_tomorrow" : "firstcharge005",
    );
    // Disabled only when the tier is paid and nothing is due, as a tap could then neither claim
    // nor lead to a payment.
    getBtn.enabled = getBtn.effVisible = isDue || !isPaid;
    showRedPoint(getBtn, isDue);
  }

  /** Claims all that waits in the tier, or leads to where it can be won. */
  private act(): void {
    if (!this.guard.accept()) return;
    const due = this.packs.filter((pack) => App.directBuy.isPackDue(pack));
    for (const { tid } of due) DirectBuyMsgProxy.buyGoodsPackage(tid);
    if (due.length === 0) acceptFirstCharge();
  }
}

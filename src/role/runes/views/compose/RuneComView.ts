/*
 * Runs the compose page in two modes. In the first, taps on the seats open RunesHighBagFrame,
 * which writes to App.rune.selectedRunes and sends an event that redraws the seats and the
 * preview. The compose button sends both ids, and the result event switches to the second mode,
 * which shows the new rune until it is confirmed. The choice lives in the shared model rather than
 * here, so the view has to clear it when it closes, when its tab is left and when a rune is gone.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { AS_GAIN } from "@/widgets/numbers/FightView";
import { RuneGoods, RuneOp } from "../../protocol";
import type { ComposeSlot } from "../../RuneManager";
import { RuneMsgProxy } from "../../RuneMsgProxy";
import { RUNE_EVENTS, tabChecks } from "../../redPoints";
import { isHighRune, productOf } from "../../rules";
import { previewRows, resultRows } from "./previewRows";
import { runeComSkin } from "./RuneComView.skin";
import { LOOK_ONLY, RunesHighBagFrame } from "./RunesHighBagFrame";

const SEALS_NEEDED = 1;

const sealsHeld = () => App.goods.getCountByTId(RuneGoods.seal);
/**
 * Passes undefined on, so an empty seat gets no name.
 */
const nameWithGrade = (rune: GoodsInfo | undefined) => rune && Language.getString("rune059", rune.name, rune.p3 ?? 0);
/**
 * A high first rune keeps its own name in the product, while any other gets a prefix in front.
 */
const productName = (first: GoodsInfo) => (isHighRune(first) ? "" : Language.getString("smelting17")) + first.name;

/** Merges two runes into one high rune: the choice with its preview, and then the result until it is confirmed. */
export class RuneComView extends BaseUI<PartsOf<typeof runeComSkin>> {
  private readonly guard = new TapGuard();
  /**
   * Tells pageHidden whether a result is still waiting to be confirmed.
   */
  private showsResult = false;

  constructor() {
    super("RuneComView", runeComSkin);
  }

  protected override initEvent(): void {
    const { product, first, second, composeBtn, confirmBtn } = this.parts;
    this.onTap(product, () => App.ui.popup(UIConst.RUNE, RunesHighBagFrame, null, LOOK_ONLY));
    this.onTap(first, () => this.pick(1));
    this.onTap(second, () => this.pick(2));
    this.onTap(composeBtn, this.__composeBtnClickHandler);
    // Confirming needs no handler of its own: the choice was emptied when the result came, so
    // redrawing it leads back to empty seats.
    this.onTap(confirmBtn, this.__updateSelectedRuneHandler);
    this.refreshOn(RUNE_EVENTS, this.followRunes);
    this.addGevent(GEvent.UPDATE_SELECTED_RUNES, this.__updateSelectedRuneHandler);
    this.addGevent(GEvent.UPDATE_COMPOSE_HIGH_RUNE, this.__updateResultRuneHandler);
    // followRunes also hears this event but does not touch the price, so the count of seals is
    // refreshed separately.
    this.addGevent(GEvent.GOODS_UPDATE, this.showCost);
  }

  protected override initData(): void {
    this.showCost();
    this.__updateSelectedRuneHandler();
  }

  protected override removeEvent(): void {
    // The model outlives the view, and a choice left in it would be there at the next opening.
    App.rune.selectedRunes = {};
  }

  /** The other tabs may resolve or inlay a chosen rune. */
  pageHidden(): void {
    App.rune.selectedRunes = {};
    // A result stays on screen through a change of tab until it is confirmed.
    if (!this.showsResult) this.__updateSelectedRuneHandler();
  }

  private pick(slot: ComposeSlot): void {
    // The second rune can be picked only after the first, which markNextStep relies on when it
    // counts.
    if (slot === 2 && !App.rune.selectedRunes[1]) showTip("rune101");
    else App.ui.popup(UIConst.RUNE, RunesHighBagFrame, null, slot);
  }

  /** If the link breaks before the result is told, the second rune is still chosen although it has gone. */
  private followRunes(): void {
    const chosen = Object.values(App.rune.selectedRunes);
    // An empty choice passes this test too. Events that arrive while a result is shown therefore
    // just move the dot and do not throw the page back to the choice.
    if (chosen.every(({ id }) => App.goods.getGoodsInfoByGoodsId(id))) {
      this.markNextStep();
      return;
    }
    // Both seats are emptied even if only one rune has gone.
    App.rune.selectedRunes = {};
    this.__updateSelectedRuneHandler();
  }

  /** The dot leads from seat to seat, and stands on the button only once that would act. */
  private markNextStep(): void {
    const { first, second, composeBtn } = this.parts;
    const { 1: main, 2: other } = App.rune.selectedRunes;
    const steps = [first.parts.item, second.parts.item, composeBtn];
    // The number of chosen runes is the index of the next step: 0 points to the first seat, 1 to
    // the second and 2 to the button. The loop visits all three, so the dot also leaves the
    // previous step.
    const next = [main, other].filter(Boolean).length;
    for (const [index, step] of steps.entries()) showRedPoint(step, index === next && tabChecks.compose());
  }

  private showCost(): void {
    const held = sealsHeld();
    this.parts.costTxt.set({ text: `${held}/${SEALS_NEEDED}`, textColor: held >= SEALS_NEEDED ? Color.C : Color.F });
  }

  private __composeBtnClickHandler(): void {
    const { 1: first, 2: second } = App.rune.selectedRunes;
    // The guard is asked last, so a tap that ends in a notice does not count as an accepted one.
    if (sealsHeld() < SEALS_NEEDED) OutputAlert.show(RuneGoods.seal);
    else if (!first || !second) showTip("rune085");
    else if (this.guard.accept()) RuneMsgProxy.sendRune(RuneOp.Compose, 0, 0, { p1: first.id, p2: second.id });
  }

  private __updateSelectedRuneHandler(): void {
    const { parts } = this;
    const { 1: first, 2: second } = App.rune.selectedRunes;
    // The preview borrows the first rune as the picture of the product, and only once both seats
    // are filled and productOf finds a template.
    const product = first && second && productOf(first) ? first : undefined;
    // Has to run in this handler as well, since it is also the way back from a result.
    this.setResultMode(false);
    parts.first.show(first, nameWithGrade(first));
    parts.second.show(second, nameWithGrade(second));
    parts.product.show(product, product && productName(product));
    parts.attrList.items = previewRows(first, second);
    parts.descTxt.visible = parts.attrList.items.length === 0;
    this.markNextStep();
  }

  private __updateResultRuneHandler(): void {
    const { product, power, attrList, descTxt } = this.parts;
    const rune = App.goods.getGoodsInfoByGoodsId(App.rune.itemId);
    // The two runes have served their purpose, and a choice kept here would return to the seats on
    // confirmation.
    App.rune.selectedRunes = {};
    this.setResultMode(true);
    descTxt.visible = false;
    attrList.items = resultRows(App.rune.composeRuneAttrs);
    // If the new rune is not among the goods, the attributes still show, but the power stays
    // hidden and the product seat is left as it was.
    if (!rune) return;
    product.show(rune, nameWithGrade(rune));
    // setResultMode has just hidden the power, so it must be turned on after that call.
    power.set({ visible: true }).update(rune.p2 ?? 0, AS_GAIN);
    goldFlash(product);
  }

  private setResultMode(showsResult: boolean): void {
    const { first, second, headings, composeGroup, confirmBtn, power } = this.parts;
    this.showsResult = showsResult;
    for (const part of [first, second, headings, composeGroup]) part.visible = !showsResult;
    confirmBtn.visible = showsResult;
    // Hidden in both modes, because the number is known only once the result handler has found the
    // rune.
    power.visible = false;
  }
}

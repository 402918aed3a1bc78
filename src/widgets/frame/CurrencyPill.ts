import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { ClockManager } from "@/core/time/ClockManager";
import { Color } from "@/core/utils/Color";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { Button, type PartsOf, Tween } from "@/engine";
import { NumberAddUtil } from "../numbers/NumberAddUtil";
import { outlinedText } from "../theme";
import { BaseItemGetTweenPopUI } from "./BaseItemGetTweenPopUI";
import { currencyPillSkin } from "./CurrencyPill.skin";

const ROLL_AFTER_MS = 1000;
/** Gold rolls after every pack of monsters, and each new number has to be painted. No eye follows sixty a second. */
const FRAMES_PER_NUMBER = 5;
/** A smaller share of what the player holds is the hunt's trickle, which must not distract from what is being read. */
const WORTH_SHOWING = 1 / 200;
const TIP = { afterMs: 2000, ms: 1000, y: -14, rise: 20 };

/** One currency of the player's, as a header shows it. Its holder says when to catch up with a change. */
export class CurrencyPill extends Button<PartsOf<typeof currencyPillSkin>> {
  private readonly roller = new NumberAddUtil();
  /** What the player held at the last change that was shown, though the number may still be on its way there. */
  private shown = 0;

  constructor(private readonly goodsId: number) {
    super(currencyPillSkin);
  }

  get isOutdated(): boolean {
    return this.held !== this.shown;
  }

  /** Rolls the number to what the player holds. */
  roll(): void {
    this.shown = this.held;
    this.roller.targetNum = this.shown;
  }

  /** A gain flies in; then the number rolls, and last the difference rises from it. A trickle just rolls. */
  playChange(fliesIn = true): void {
    if (!this.isOutdated) return;
    const difference = this.held - this.shown;
    const isTrickle = difference > 0 && difference < this.held * WORTH_SHOWING;
    if (fliesIn && difference > 0 && this.shown !== 0 && !isTrickle) this.flyIn();
    this.shown = this.held;
    ClockManager.setTimeout(this.roll, this, ROLL_AFTER_MS);
    if (!isTrickle) ClockManager.setTimeout(this.pointChangeTip, this, TIP.afterMs, difference);
  }

  /** Shows what the player holds, without any ado. */
  catchUp(): void {
    const { amountTxt } = this.parts;
    const displayFunc = NumberUtil.getGoldString1;
    this.shown = this.held;
    amountTxt.text = displayFunc(this.shown);
    this.roller.regiestUtil({ target: amountTxt, preNum: this.shown, displayFunc, writeEvery: FRAMES_PER_NUMBER });
  }

  protected override childrenCreated(): void {
    this.parts.icon.source = IconManager.getGoodsSmallIconSrc(this.goodsId);
    this.catchUp();
    this.own(() => this.roller.dispose());
  }

  private get held(): number {
    return App.goods.getSeenCount(this.goodsId);
  }

  private flyIn(): void {
    const template = TemplateManager.getGoodsTempsById(this.goodsId);
    if (template && this.visibleOnStage) new BaseItemGetTweenPopUI(template, this.parts.icon).show();
  }

  private pointChangeTip(difference: number): void {
    if (!this.visibleOnStage) return;
    const text = difference < 0 ? String(difference) : `+${difference}`;
    const tip = outlinedText({ name: "changeTip", text, textColor: Color.x4eff28, includeInLayout: false });
    const hasRoomAbove = this.localToGlobal(0, TIP.y).y >= 0;
    // At the very top of the screen it rises to the pill from below, over the buttons that stand there.
    const parent = hasRoomAbove ? this : App.layer.barLayer;
    parent.addChild(tip);
    const corner = this.localToGlobal(this.width - tip.width, hasRoomAbove ? TIP.y : this.height + TIP.rise / 2);
    const { x, y } = parent.globalToLocal(corner.x, corner.y);
    tip.set({ x, y });
    Tween.get(tip)
      .to({ y: y - TIP.rise, alpha: 0 }, TIP.ms)
      .call(tip.dispose, tip);
  }
}

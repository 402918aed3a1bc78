/*
 * Asks how many attempts to buy, prices the choice and sends the order. `preData` completes the
 * offer with defaults and sets the first count; from then on the step buttons and changes in held
 * goods go through `setCount`, which redraws whatever depends on the count. `BUY_FORMS` decides
 * the wording and which lines appear, while `buyTypes` supplies the gain and the sending.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { BIG_STEP } from "../kit/CountSelector.skin";
import { colors } from "../theme";
import { buyNumberFrameSkin } from "./BuyNumberFrame.skin";
import { BUY_FORMS, type BuyType, buyTypes, type Order } from "./buyTypes";

/** What the frame opens with: `App.ui.showPopup("BuyNumberFrame", offer)`. */
export interface BuyOffer {
  type: BuyType;
  /** Of one purchase. */
  price: number;
  /** The currency; gold unless given. */
  goodsId?: number;
  /** How many may still be bought. */
  canBuy?: number;
  /** The two figures of the limit line. */
  allowed?: number;
  maximum: number;
  /** The next VIP grade that allows more, and how many; 999 or nothing when there is none. */
  vipGrade?: number;
  vipCount?: number;
}

const NO_VIP = 999;
/**
 * Any other currency falls back to `public015` in `buy`.
 */
const SHORTAGE_TIPS: Record<number, string> = { [Currency.gold]: "moneyType1", [Currency.point]: "moneyType2" };

/** Lets the player choose how many attempts of a mode to buy. */
export class BuyNumberFrame extends BasePopFrame<PartsOf<typeof buyNumberFrameSkin>> {
  /**
   * Unset until `preData` has run; `setCount` and `buy` do nothing before that.
   */
  private offer: Required<BuyOffer> | undefined;
  private count = 1;

  constructor() {
    super("BuyNumberFrame", buyNumberFrameSkin);
  }

  override preData(offer: BuyOffer): void {
    const { svipDesc, buyTxt, moneyGroup, moneyIcon, cancelBtn } = this.parts;
    const { goodsId = Currency.gold, canBuy = 0, allowed = 0, vipGrade = NO_VIP, vipCount = NO_VIP } = offer;
    const form = BUY_FORMS[offer.type];
    // The defaults come after the spread, so they also replace a field that was passed as
    // undefined.
    this.offer = { ...offer, goodsId, canBuy, allowed, vipGrade, vipCount };
    // Either figure being 999 hides the line, as does a form without `vipLine`.
    svipDesc.visible = form.vipLine === true && vipGrade !== NO_VIP && vipCount !== NO_VIP;
    if (svipDesc.visible) svipDesc.richText = Language.getString("buy05", StringUtil.getVipStr(vipGrade), vipCount);
    buyTxt.visible = form.question !== undefined;
    moneyGroup.visible = cancelBtn.visible = form.priceLine === true;
    moneyIcon.goodsTid = goodsId;
    // Must follow the assignment of `offer`, which `setCount` reads. A `canBuy` of 0 still shows a
    // count of 1.
    this.setCount(form.startsAtOne ? 1 : canBuy);
  }

  protected override initEvent(): void {
    const { addBtn, maxBtn, removeBtn, minBtn, buyBtn, cancelBtn } = this.parts;
    this.onTap(addBtn, () => this.add(1));
    this.onTap(maxBtn, () => this.add(BIG_STEP));
    this.onTap(removeBtn, () => this.setCount(this.count - 1));
    this.onTap(minBtn, () => this.setCount(this.count - BIG_STEP));
    this.onTap(buyBtn, this.buy);
    this.onTap(cancelBtn, this.__closeBtnHandler);
    // A price that was too high may have come within reach.
    this.refreshOn(HELD_COUNT_EVENTS, () => this.setCount(this.count));
  }

  /**
   * A step that would pass `canBuy` is refused whole, not shortened: at 3 of 3, adding 1 makes 4,
   * so the tip appears and the count stays 3.
   */
  private add(more: number): void {
    if (this.count + more > (this.offer?.canBuy ?? 0)) showTip("buy04");
    else this.setCount(this.count + more);
  }

  /**
   * Raises anything below 1 to 1, so a big step down from 4 cannot reach zero or less. At a price
   * of 50, a count of 3 gives a total of 150, which turns to the warning colour if the player
   * cannot afford it.
   */
  private setCount(wanted: number): void {
    if (!this.offer) return;
    const { buyTxt, limitTxt, priceTxt, buyNumTxt } = this.parts;
    const { type, price, goodsId, canBuy, allowed, maximum } = this.offer;
    const count = Math.max(1, wanted);
    const total = price * count;
    const currency = TemplateManager.getGoodsTempsById(goodsId)?.name ?? "";
    const order: Order = { count, total, currency, canBuy, allowed, maximum, gain: buyTypes.get(type)?.gain?.() };
    this.count = count;
    buyTxt.richText = BUY_FORMS[type].question?.(order) ?? "";
    limitTxt.richText = BUY_FORMS[type].limit(order);
    priceTxt.text = String(total);
    priceTxt.textColor = App.goods.checkCostEnough(goodsId, total) ? colors.text : colors.warning;
    buyNumTxt.text = String(count);
  }

  private buy(): void {
    if (!this.offer) return;
    const { type, price, goodsId } = this.offer;
    const seller = buyTypes.get(type);
    // A type can have a form and yet no seller in `buyTypes`; the frame then stays open after the
    // tip.
    if (!seller) {
      showTip("ui_not_open");
    } else if (!App.goods.checkCostEnough(goodsId, price * this.count)) {
      // Running short also leaves the frame open, so the player can lower the count.
      showTip(SHORTAGE_TIPS[goodsId] ?? "public015");
    } else {
      seller.send(this.count);
      showTip("campaign2");
      this.dispose();
    }
  }
}

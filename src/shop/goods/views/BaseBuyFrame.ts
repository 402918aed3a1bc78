/*
 * Runs the dialog in which a number of purchases is chosen, priced and confirmed. `preData` stores
 * the thing sold and sets the selector; a change of the selector or of the held goods then redraws
 * the texts and the total. The terms are asked from the subclass at each step rather than kept, so
 * that a changed limit or price is noticed. A tap on the button checks the limit, the cost and the
 * income check in that order, and only then sends and closes.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type GoodsAmount, multiplyGoods } from "@/core/goods/goodsList";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { NumberUtil } from "@/core/utils/NumberUtil";
import type { PartsOf } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { qualityColor } from "@/widgets/theme";
import { buyFrameSkin } from "./BuyFrame.skin";

/** One purchase of what the frame sells. */
export interface BuyTerms {
  /**
   * What a single purchase brings; its count may be more than one.
   */
  goods: GoodsAmount;
  price: readonly GoodsAmount[];
  /** How often it may still be bought. */
  maxCount: number;
  /** Rich text. */
  limitText: string;
}

/** Lets the player choose how many of something to buy. A subclass says on what terms, and sends the purchase. */
export abstract class BaseBuyFrame<Sold> extends BasePopFrame<PartsOf<typeof buyFrameSkin>> {
  protected sold: Sold | undefined;
  private readonly guard = new TapGuard();

  constructor(id: string) {
    super(id, buyFrameSkin);
  }

  get selectCount(): number {
    return this.parts.selectorView.selectedCount;
  }

  /** @param pieces How many the player wants; the frame starts with as many purchases as that takes. */
  override preData(sold: Sold, pieces = 1): void {
    const { selectorView } = this.parts;
    const { goods, maxCount } = this.termsOf(sold);
    this.sold = sold;
    // A sold out row still gets a selector maximum of 1. The refusal comes later, in
    // `__buyGoodsHandler`.
    selectorView.maxCount = Math.max(1, maxCount);
    // Rounded up, so the pieces wanted are covered: 25 pieces in packs of 10 make 3 purchases.
    selectorView.updateSelectedCount(Math.ceil(pieces / goods.count));
    // Needs `sold` to be set already, as the redraw returns at once without it.
    this.updateCurrSelectedCount();
  }

  protected abstract termsOf(sold: Sold): BuyTerms;

  /** Sends the purchase of `selectCount`. */
  protected abstract shopbuy(sold: Sold): void;

  protected override initEvent(): void {
    this.parts.selectorView.on("change", this.updateCurrSelectedCount, this);
    this.onTap(this.parts.buyBtn, () => {
      if (this.guard.accept()) this.__buyGoodsHandler();
    });
    this.refreshOn(HELD_COUNT_EVENTS, this.updateCurrSelectedCount);
  }

  protected updateCurrSelectedCount(): void {
    if (!this.sold) return;
    const { itemView, nameTxt, haveTxt, limitTxt, useTxt, costView } = this.parts;
    const { goods, price, limitText } = this.termsOf(this.sold);
    const shown = new GoodsInfo(goods.tid, goods.count);
    itemView.data = shown;
    nameTxt.set({ text: shown.name, textColor: qualityColor(shown.quality) });
    haveTxt.richText = Language.getString("shop43", NumberUtil.toString(App.goods.getCountByTId(goods.tid)));
    limitTxt.richText = limitText;
    const closed = TaskHelp.whyClosed(shown.templateInfo?.fucjumpid ?? 0);
    useTxt.set({ text: Language.getString("shop_use_closed", closed ?? ""), visible: closed !== undefined });
    // The buy handler checks this same view, so the cost must follow the chosen count.
    costView.cost = multiplyGoods(price, this.selectCount);
  }

  protected __buyGoodsHandler(): void {
    const { sold } = this;
    if (!sold) return;
    // Asked afresh, since the limit may have been used up while the frame was open.
    if (this.termsOf(sold).maxCount <= 0) {
      showTip("shop58");
      this.dispose();
    } else if (this.parts.costView.check()) {
      App.indulge.checkIncome(() => {
        // Goes before `dispose`, because the subclass reads `selectCount` from the frame's
        // selector. If the check does not call back, nothing is sent and the frame stays open.
        this.shopbuy(sold);
        this.dispose();
      });
    }
  }
}

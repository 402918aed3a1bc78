import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { TapGuard } from "../kit/TapGuard";
import { qualityColor } from "../theme";
import { BaseItemRenderer } from "./BaseItemRenderer";
import { type ShopCellParts, shopCellSkin } from "./BaseShopItem.skin";

/** What a shop tells its cell about one of its entries. */
export interface ShopOffer {
  goods: GoodsAmount;
  price: GoodsAmount;
  /** Rich text: how often it may still be bought, or what unlocks it. */
  limitText?: string;
  /** A word or two on the corner. */
  tag?: string;
  soldOut?: boolean;
  /** It is why the shop has a red dot, and so has one too. */
  calls?: boolean;
  buy(): void;
}

/** The cell of a shop: name, goods, limit and price. A double tap buys once. */
export class BaseShopItem<Offer extends ShopOffer = ShopOffer> extends BaseItemRenderer<Offer, ShopCellParts> {
  private readonly guard = new TapGuard();

  constructor() {
    super(shopCellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.buyBtn, this.__buyBtnClickHandler);
  }

  protected override dataChanged({
    goods,
    price,
    limitText = "",
    tag = "",
    soldOut = false,
    calls = false,
  }: Offer): void {
    this.guard.release();
    const { nameLab, goodsItem, limitLab, labelImg, labelTxt, buyBtn, endImg } = this.parts;
    const shown = new GoodsInfo(goods.tid, goods.count);
    nameLab.set({ text: shown.name, textColor: qualityColor(shown.quality) });
    goodsItem.set({ data: shown, gray: soldOut });
    limitLab.richText = limitText;
    labelTxt.text = tag;
    labelImg.visible = tag !== "";
    buyBtn.set({ price, visible: !soldOut });
    showRedPoint(buyBtn, calls);
    endImg.visible = soldOut;
  }

  protected __buyBtnClickHandler(): void {
    if (this.guard.accept()) this.data?.buy();
  }
}

/*
 * Draws one lot and carries a bid from the tap to the request. A tap fixes the price and the lot's
 * id and asks the player to confirm; only then does `bid` compare them with the lots as they stand
 * and send the request. The row draws itself from the lot and the auction table, and listens for
 * lot changes.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { column, type PartsOf, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, rowPlate, smallPrimaryButton, spacing, stamp, valueText } from "@/widgets/theme";
import { AuctionMsgProxy } from "../AuctionMsgProxy";
import type { AuctionLot } from "../protocol";
import { bidPrice } from "../rules";

const auctionOpenItemSkin = skin("AuctionOpenItem", () => {
  const item = goodsItem();
  const nameTxt = qualityLabel();
  const priceTxt = valueText();
  const bidderTxt = caption();
  const bidBtn = smallPrimaryButton();
  const leadingMark = stamp("auction_leading");
  const price = row({ gap: spacing.xs, justify: "start" }, smallIcon({ goodsTid: Currency.lingyu }), priceTxt);
  const root = rowPlate(item, column({ flex: 1, gap: spacing.xs }, nameTxt, price, bidderTxt), bidBtn, leadingMark);
  return { root, parts: { item, nameTxt, priceTxt, bidderTxt, bidBtn, leadingMark } };
});

/** A lot of the running auction, with its next price on the button. Whoever leads need not bid again. */
export class AuctionOpenItem extends BaseItemRenderer<AuctionLot, PartsOf<typeof auctionOpenItemSkin>> {
  constructor() {
    super(auctionOpenItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.bidBtn, this.ask);
    this.refreshOn([GEvent.AUCTION_INFO_UPDATE]);
  }

  protected override dataChanged(lot: AuctionLot): void {
    const { item, nameTxt, priceTxt, bidderTxt, bidBtn, leadingMark } = this.parts;
    const goods = TemplateManager.getAuctionTempById(lot.auctionItemId)?.item;
    // An empty name falls back to the text as well, not only a missing one.
    bidderTxt.text = lot.userName || Language.getString("rank10");
    leadingMark.visible = lot.userId === App.playerVo.uid;
    // A lot without a row in the auction table has no goods to show, so these parts are hidden and
    // the rest is skipped.
    for (const part of [item, nameTxt, priceTxt, bidBtn]) part.visible = goods !== undefined;
    if (goods === undefined) return;
    item.data = new GoodsInfo(goods, lot.itemCount);
    nameTxt.set({ text: item.data.name, quality: item.data.quality });
    priceTxt.text = String(lot.itemPrice);
    // This has to come after the loop above, which has just shown the button, to hide it again
    // from the leading bidder.
    bidBtn.set({ label: Language.getString("auction_bid", bidPrice(lot)), visible: !leadingMark.visible });
  }

  private ask(): void {
    const { data: lot } = this;
    if (!lot) return;
    // Held from here on: the player agrees to this price, not to whatever the lot costs by the
    // time of the answer.
    const price = bidPrice(lot);
    const lotId = lot.itemId ?? 0;
    const question = Language.getString("auction38", price, this.parts.nameTxt.text);
    // The next auction has other goods under the same number.
    Alert.show(question, { confirm: () => bid(lotId, price), endSecond: App.auction.endSecond });
  }
}

/**
 * Checks against the present lots, since they may change while the question is open. Say 120 was
 * asked for a lot without a bidder, and someone else bids 120 meanwhile: with a step of 20 the
 * next price is 140, so the bid is refused with a tip. A lot that is gone ends the same way.
 */
function bid(lotId: number, price: number): void {
  const lot = App.auction.goodsDic[lotId];
  if (!lot || bidPrice(lot) !== price) showTip("auction39");
  else if (App.playerVo.lingyu < price) showTip("auction40");
  else AuctionMsgProxy.auctionBuy(lotId, price);
}

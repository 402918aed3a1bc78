/*
 * Draws one lot as a row and lets the player bid on it. dataChanged fills the row from the lot,
 * and a tap goes to ask(), which either has the bid confirmed and sent through the proxy or deals
 * with missing tokens. Row, question and request all take their price from nextBid, so they agree
 * for the same lot.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { column, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, rowPlate, smallPrimaryButton, spacing, stamp, valueText } from "@/widgets/theme";
import type { BidLot } from "../FamilyBidManager";
import { FamilyBidMsgProxy } from "../FamilyBidMsgProxy";
import { BID_TOKEN, BidType } from "../protocol";
import { nextBid } from "../rules";

const bidItemSkin = skin("FamilyBidItem", () => {
  const item = goodsItem();
  const nameTxt = qualityLabel();
  const priceTxt = valueText({ wordWrap: false });
  const bidderTxt = caption({ ...ONE_LINE, textAlign: "left", maxWidth: 220 });
  const bidBtn = smallPrimaryButton();
  const leadingMark = stamp("family_bid_leading");
  const timeTxt = countdown("family_bid_spoils");
  const price = row({ gap: spacing.xs, justify: "start" }, smallIcon({ goodsTid: BID_TOKEN }), priceTxt);
  const root = rowPlate(
    item,
    column({ flex: 1, gap: spacing.xs }, nameTxt, price, row({ justify: "start" }, bidderTxt), timeTxt),
    bidBtn,
    leadingMark,
  );
  return { root, parts: { item, nameTxt, priceTxt, bidderTxt, timeTxt, bidBtn, leadingMark } };
});

/** A lot, who leads, and what the next bid must be. */
export class FamilyBidItem extends BaseItemRenderer<BidLot, PartsOf<typeof bidItemSkin>> {
  constructor() {
    super(bidItemSkin);
  }

  protected override initEvent(): void {
    // The lot is read at the tap, so a row that has been given other data bids on what it shows
    // now.
    this.onTap(this.parts.bidBtn, () => this.data && ask(this.data));
  }

  protected override dataChanged(lot: BidLot): void {
    const { item, nameTxt, priceTxt, bidderTxt, timeTxt, bidBtn, leadingMark } = this.parts;
    const [goods] = GoodsInfo.getGoodsInfoByString(lot.api);
    const isLeading = lot.ca === App.playerVo.uid;
    item.data = goods;
    nameTxt.set({ text: goods?.name ?? "", quality: goods?.quality ?? 0 });
    // A cb of 0 means that nobody has bid yet, so the least first bid is shown instead.
    priceTxt.text = String(lot.cb || lot.acp);
    bidderTxt.text = lot.ca
      ? Language.getString("family_bid_leader", lot.can, lot.adsn)
      : Language.getString("family_bid_nobody");
    // With a highest bid of 105 the button names 116, as a tenth is 10.5 and is rounded up to 11;
    // without a bid it names acp. The leader sees the mark in place of the button.
    bidBtn.set({ label: Language.getString("family_bid", nextBid(lot)), visible: !isLeading });
    leadingMark.visible = isLeading;
    timeTxt.set({ visible: lot.type === BidType.Guild, endSecond: lot.aet });
  }
}

/**
 * Holding 100 tokens against a next bid of 116 leaves 16 missing, so the exchange is offered
 * first, and OutputAlert follows only if that isn't possible. With enough tokens the question
 * comes up, and its confirmation sends the bid for the lot as it was at the tap.
 */
function ask(lot: BidLot): void {
  const missing = nextBid(lot) - App.goods.getCountByTId(BID_TOKEN);
  if (missing <= 0) {
    const [goods] = GoodsInfo.getGoodsInfoByString(lot.api);
    const question = Language.getString("family_bid_ask", nextBid(lot), goods?.name ?? "");
    // The next round has other goods under the same number.
    Alert.show(question, { confirm: () => FamilyBidMsgProxy.bid(lot), endSecond: lot.aet });
  } else if (!App.familyBid.exchangeBidTid()) OutputAlert.show(BID_TOKEN, missing);
}

/*
 * Shows the lots with a countdown, the count of bid tokens held and a button to the exchange.
 * Showing the page asks the proxy for fresh information, while the view draws whatever
 * `App.familyBid` holds at that moment. Each `FAMILY_BID` event draws it again, so the list and
 * the countdown follow the model and keep no state of their own.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, row, skin, spacer } from "@/engine";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { listWithHowTo } from "@/widgets/kit/howTo";
import { goldPanel, page, smallButton, spacing } from "@/widgets/theme";
import { FamilyBidMsgProxy } from "../FamilyBidMsgProxy";
import { BID_TOKEN, BID_VISIT, BidType } from "../protocol";
import { FamilyBidItem } from "./FamilyBidItem";

const bidSkin = skin("FamilyBidView", () => {
  const timeTxt = countdown("family_bid_left");
  const exchangeBtn = smallButton("family_bid_exchange");
  const lotList = list({ renderer: FamilyBidItem, gap: spacing.sm });
  const head = goldPanel(row({ gap: spacing.sm }, timeTxt, spacer(), heldCount({ goodsId: BID_TOKEN }), exchangeBtn));
  return { root: page(head, listWithHowTo(lotList, "guild_bids")), parts: { timeTxt, exchangeBtn, lotList } };
});

/** The lots for which members of all guilds bid. */
export class FamilyBidView extends BaseUI<PartsOf<typeof bidSkin>> {
  constructor() {
    super("FamilyBidView", bidSkin);
  }

  pageShown(): void {
    FamilyBidMsgProxy.requestFmBidInfo();
    // The visit is reported only while the status for `BID_VISIT` is unset, so showing the page
    // again does not report it twice once the status is set.
    if (!App.common.checkDayRPClickStatus(BID_VISIT)) CommonMsgProxy.dayLoginRpClick(BID_VISIT);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.exchangeBtn, () => App.familyBid.exchangeBidTid());
    // A countdown that has run out asks for the lots again, as the end time on display has passed
    // by then.
    this.addEnginEvent(this.parts.timeTxt, "complete", FamilyBidMsgProxy.requestFmBidInfo);
    this.refreshOn([GEvent.FAMILY_BID], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const lots = App.familyBid.getAllBidInfos();
    this.parts.lotList.items = lots;
    // One countdown serves the whole page and takes its end from the first world lot. Without such
    // a lot the end is undefined.
    this.parts.timeTxt.endSecond = lots.find(({ type }) => type === BidType.World)?.aet;
  }
}

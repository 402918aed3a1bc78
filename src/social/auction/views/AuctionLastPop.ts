/*
 * Lists the results of the last auction, or a hint when there are none. Opening it sends a
 * request; the proxy stores the answer in `App.auction.lastGoodsList` and sends the event that
 * makes the popup fill itself again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import { AuctionMsgProxy } from "../AuctionMsgProxy";
import { AuctionlastItem } from "./AuctionlastItem";

const auctionLastSkin = skin("AuctionLastPop", () => {
  const results = list({ renderer: AuctionlastItem, gap: spacing.sm });
  const emptyTip = emptyListTip("auction_none");
  const frameGroup = popGroup("auction32", group({ height: 480 }, scroller(FILL, results), emptyTip));
  return { root: frameGroup, parts: { frameGroup, results, emptyTip } };
});

/** How the last auction ended. */
export class AuctionLastPop extends BasePopFrame<PartsOf<typeof auctionLastSkin>> {
  constructor() {
    super("AuctionLastPop", auctionLastSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.AUCTION_LASTINFO_UPDATE], this.initData);
    // Asked for after the listener is set, so that the answer cannot be missed.
    AuctionMsgProxy.getLastAuctionInfo();
  }

  protected override initData(): void {
    // Until the answer arrives this is the list from an earlier request, or an empty one.
    const { lastGoodsList } = App.auction;
    this.parts.results.items = lastGoodsList;
    this.parts.emptyTip.visible = lastGoodsList.length === 0;
  }
}

/*
 * Shows the running auction: the time left, the player's holding of the currency for bids, and the
 * lots. It keeps no state of its own, but copies the end and the list from `App.auction` at the
 * start and on each event.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { goldPanel, page, spacing } from "@/widgets/theme";
import { AuctionOpenItem } from "./AuctionOpenItem";

const auctionOpenSkin = skin("AuctionOpenView", () => {
  const timeTxt = countdown("auction_left");
  const lots = list({ renderer: AuctionOpenItem, gap: spacing.sm });
  const head = goldPanel(row(timeTxt, spacer(), heldCount({ goodsId: Currency.lingyu })));
  return { root: page(head, scroller({ flex: 1 }, lots)), parts: { timeTxt, lots } };
});

export class AuctionOpenView extends BaseUI<PartsOf<typeof auctionOpenSkin>> {
  constructor() {
    super("AuctionOpenView", auctionOpenSkin);
  }

  protected override initEvent(): void {
    // `AUCTION_TIME` matters too, because a new kill time moves the end without touching the lots.
    this.refreshOn([GEvent.AUCTION_INFO_UPDATE, GEvent.AUCTION_TIME], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    this.parts.timeTxt.endSecond = App.auction.endSecond;
    // The proxy builds a new array for each push of lots, so the list must be handed over again.
    this.parts.lots.items = App.auction.goodsList;
  }
}

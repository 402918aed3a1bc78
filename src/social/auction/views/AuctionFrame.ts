/*
 * Holds a single tab whose page switches between the running auction and the wait for the next.
 * `AuctionFrame` asks for the lots, the proxy stores the answer, and `AuctionView` chooses by
 * `App.auction.isTiming` whenever lots change or the auction ends.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { AuctionMsgProxy } from "../AuctionMsgProxy";
import { AuctionCloseView } from "./AuctionCloseView";
import { AuctionOpenView } from "./AuctionOpenView";

const auctionSkin = skin("AuctionView", () => {
  const body = group(FILL);
  return { root: body, parts: { body } };
});

/** The running auction, or the wait for the next. */
class AuctionView extends BaseUI<PartsOf<typeof auctionSkin>> {
  private openView: AuctionOpenView | undefined;
  private closeView: AuctionCloseView | undefined;

  constructor() {
    super("AuctionView", auctionSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.AUCTION_INFO_UPDATE], this.select);
    this.addGevent(GEvent.AUCTION_END, () => {
      // The open view is thrown away with its auction, so the next one starts with a new view. The
      // waiting view is kept and only hidden.
      this.openView?.dispose();
      this.openView = undefined;
      this.select();
    });
  }

  protected override initData(): void {
    this.select();
  }

  private select(): void {
    const { isTiming } = App.auction;
    // Each view is built when first needed; later calls find it and only change what is visible.
    if (isTiming) this.openView ??= this.parts.body.addChild(new AuctionOpenView().set(FILL));
    else this.closeView ??= this.parts.body.addChild(new AuctionCloseView().set(FILL));
    this.openView?.set({ visible: isTiming });
    this.closeView?.set({ visible: !isTiming });
  }
}

export class AuctionFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [{ key: 0, label: "auction_tab", title: "auction_json.auction_title_1_png", page: () => new AuctionView() }],
      {
        background: sceneryName("auction"),
      },
    );
  }

  protected override initData(): void {
    // The proxy drops the answer if no auction runs by its clock.
    AuctionMsgProxy.getAuctionInfo();
  }
}

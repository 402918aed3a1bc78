import { App } from "@/core/App";
import { ActivityPop } from "@/shop/showcase/ActivityPop";

/** Pages through the gifts that time-limited activities sell. It opens on one that can be claimed. */
export class DirectBuyGiftPop extends ActivityPop {
  constructor() {
    super("DirectBuyGiftPop", { titleKey: "directbuy_gift", backdrop: "offer_gift_jpg" });
  }

  protected override initView(): void {
    this.offers = App.funny.getDirectBuyGiftFunny().filter(({ p4 }) => p4 !== "");
    const claimable = this.offers.findIndex(({ hasReceiveBag }) => hasReceiveBag);
    this.index = Math.max(0, claimable);
  }
}

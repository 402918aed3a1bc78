import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GiftPackTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import type { SimpleEffectBtn3 } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { DirectBuyMsgProxy } from "./DirectBuyMsgProxy";
import { PackStage, priceInGoods, priceInYuan } from "./rules";

/**
 * Runs the button that buys or claims a pack, and the mark that takes its place once nothing is left. A page that also
 * gives packs for free has another mark for these.
 */
export class PackAction {
  private readonly guard = new TapGuard();
  private isGift = false;

  constructor(
    private readonly button: SimpleEffectBtn3,
    private readonly boughtMark: DisplayObject,
    private readonly takenMark = boughtMark,
  ) {
    button.on("refused", () => showTip(this.isGift ? "swa6" : "turnup042"));
  }

  /** @param invites Whether a red dot calls for the tap. */
  show(pack: GiftPackTemp, invites = App.directBuy.isPackDue(pack)): void {
    const stage = App.directBuy.getPackStage(pack);
    this.isGift = !pack.price;
    this.showPrice(pack, stage);
    this.button.set({
      visible: stage !== PackStage.Done && App.directBuy.isListed(pack),
      enabled: stage !== PackStage.Locked,
    });
    this.boughtMark.visible = this.takenMark.visible = false;
    (pack.price ? this.boughtMark : this.takenMark).visible = stage === PackStage.Done;
    showRedPoint(this.button, invites);
  }

  /**
   * Claims what has been paid for. Else it buys, or says where to get what is missing. A double tap buys once.
   * Answers whether the server was asked.
   */
  run(pack: GiftPackTemp): boolean {
    if (!this.guard.accept()) return false;
    const price = priceInGoods(pack);
    const missing = price ? price.count - App.goods.getCountByTId(price.tid) : 0;
    const isClaimable = App.directBuy.getPackStage(pack) === PackStage.Claimable;
    if (isClaimable) {
      DirectBuyMsgProxy.getGoodPackageAward(pack.tid);
    } else if (price && missing > 0) {
      OutputAlert.show(price.tid, missing);
      return false;
    } else {
      DirectBuyMsgProxy.buyGoodPackageWithTicket(pack.tid);
    }
    return true;
  }

  private showPrice(pack: GiftPackTemp, stage: PackStage): void {
    const price = stage === PackStage.Claimable ? undefined : priceInGoods(pack);
    const yuan = stage === PackStage.Claimable ? 0 : priceInYuan(pack);
    if (price) this.button.price = price;
    else
      this.button.set({
        smallIcon: "",
        label: yuan ? Language.getString("purchase02", yuan) : Language.getString("104"),
      });
  }
}

import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseActivePackPopUI } from "@/widgets/rows/BaseActivePackPopUI";
import { vipPack } from "../rules";

/** Sells the better rewards of the track, and tells which of them are within reach. */
export class MoonBoxVipPopUI extends BaseActivePackPopUI {
  private readonly guard = new TapGuard();

  constructor() {
    super("MoonBoxVipPopUI");
  }

  protected override initView(): void {
    const { popGroup, titleLab2, titleLab3 } = this.parts;
    popGroup.title = Language.getString("southrelic61");
    titleLab2.text = Language.getString("mb_4");
    titleLab3.text = Language.getString("mb_5");
    this.showGoods(App.mb.getAllVipReward(), App.mb.getCanVipReward());
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.MOON_BOX_INFO], this.updateView);
  }

  protected updateView(): void {
    const { price = 0, p1: formerPrice } = vipPack() ?? {};
    this.showPrice(App.mb.isActiveVip(), price, formerPrice);
  }

  protected __buyHandler(): void {
    const pack = vipPack();
    if (pack && App.mb.moonBoxVip && this.guard.accept()) DirectBuyMsgProxy.buyGoodPackageWithTicket(pack.tid);
  }
}

import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { image } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { isPackBought } from "@/shop/packs/isPackBought";
import { PackListView } from "@/shop/packs/PackListView";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { dayPackBanner } from "../dayPackBanner";
import { DayPackRequest, type DayPacks } from "../protocol";
import { isIncluded } from "../rules";

/** A pack of a series: for sale, free, or included in the big pack. */
export class TenDayPackItem extends GiftPackItem {
  private readonly guard = new TapGuard();

  protected override updateView(pack: GiftPackTemp): void {
    super.updateView(pack);
    const { buyBtn } = this.parts;
    const { price = 0 } = pack;
    const isFree = price === 0;
    const included = isIncluded(pack, isPackBought);
    if (included) buyBtn.label = Language.getString("104");
    else buyBtn.label = isFree ? Language.getString("task42") : Language.getString("directbuy02", price);
    // It has been paid for with the big pack, so it can be claimed even where nothing more may be paid.
    if (included) buyBtn.visible = true;
    showRedPoint(buyBtn, included || isFree);
  }

  protected override buy(pack: GiftPackTemp): void {
    if (!isIncluded(pack, isPackBought)) super.buy(pack);
    else if (this.guard.accept()) App.socket.sendArgs(DayPackRequest.claim, 0, pack.tid);
  }
}

/** The packs of a series, in their order; those that the player has had go last. */
export class TenDayPackView extends PackListView {
  constructor(private readonly series: DayPacks) {
    super("TenDayPackView", { banner: () => image(dayPackBanner(series)), row: TenDayPackItem });
  }

  protected override updateView(): void {
    const isListed = (pack: GiftPackTemp) => isIncluded(pack, isPackBought) || App.directBuy.isListed(pack);
    this.parts.itemList.items = this.packs().filter(isListed).toSorted(App.directBuy.packSort);
  }

  protected packs(): readonly GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getMasTypeTempByMas(this.series);
  }
}

import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import { MOON_BANNER } from "../moonBanners";
import { MoonPack } from "../protocol";
import { TimedBanner } from "./TimedBanner";

/** Asks before it spends jade, and never calls for attention. */
class MoonBoxPackItem extends GiftPackItem {
  protected override updateView(pack: GiftPackTemp): void {
    super.updateView(pack);
    showRedPoint(this.parts.buyBtn, false);
  }

  protected override buy(pack: GiftPackTemp): void {
    const { buytype, price = 0 } = pack;
    const confirm = () => super.buy(pack);
    if (buytype === Currency.point) Alert.show(Language.getString("lottery44", price), { confirm });
    else confirm();
  }
}

/** This week's packs of the moon box. */
export class MoonBoxPackView extends PackListView {
  private readonly head: TimedBanner;

  constructor() {
    const head = new TimedBanner(MOON_BANNER.packs);
    super("MoonBoxPackView", { banner: () => head, row: MoonBoxPackItem });
    this.head = head;
    this.refreshOn([GEvent.MOON_BOX_INFO], this.updateView);
  }

  protected override updateView(): void {
    super.updateView();
    this.head.endSecond = App.mb.moonBox.mvg_nexttime_67 ?? 0;
    this.head.list = App.mb.moonBoxPack;
  }

  protected packs(): readonly GiftPackTemp[] {
    return IndulgenceGiftCate.instance.getTempByMasAndsontype(MoonPack.Week, App.mb.moonBoxPack || 1);
  }
}

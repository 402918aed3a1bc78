/*
 * Fills the shared pack list with the packs of the running edition. The banner and the end time
 * are functions, and `packs` reads `currCount` on each call, so nothing about the edition is
 * stored here.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { PackListView } from "@/shop/packs/PackListView";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { DEMON_BANNERS } from "../demonArt";
import { packRows } from "../rules";

/** The packs of an edition. */
export class DemonShopView extends PackListView {
  constructor() {
    super("DemonShopView", {
      banner: () => bannerView({ alignSelf: "center", type: DEMON_BANNERS.packs }),
      endSecond: () => App.dd.endSecond,
    });
  }

  protected override packs(): readonly GiftPackTemp[] {
    return packRows(App.dd.currCount);
  }
}

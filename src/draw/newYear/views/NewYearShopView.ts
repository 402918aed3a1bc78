/*
 * Lists the gift packs in the Shop rows of the event under the shop banner. The base list gets
 * them through packs(), which reads the rows anew on each call.
 */
import type { GiftPackTemp } from "@/core/config/rows";
import { PackListView } from "@/shop/packs/PackListView";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { NEW_YEAR_BANNERS } from "../pictures";
import { giftRows, NewYearGifts } from "../rules";

/** What is sold while the event lasts. */
export class NewYearShopView extends PackListView {
  constructor() {
    super("NewYearShopView", { banner: () => bannerView({ alignSelf: "center", type: NEW_YEAR_BANNERS.shop }) });
  }

  protected override packs(): readonly GiftPackTemp[] {
    return giftRows(NewYearGifts.Shop);
  }
}

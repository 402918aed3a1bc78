/*
 * Puts the currency shop for GuildShop.Worship into a frame with a single tab, before the guild's
 * scenery.
 */
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { GuildShop } from "../protocol";

/** What the guild sells for honour. */
export class FamilyTreasureFrame extends TabFrame {
  constructor(id: string) {
    const shop = {
      key: 0,
      name: "shopBtn2",
      label: "family_worship_shop",
      title: "familytreasure_json.fw_worship_title_png",
      // Passed as a function, so the view is made when the frame calls for it.
      page: () => new CurrencyShopView("FamilyWorShipView", GuildShop.Worship),
    };
    super(id, [shop], { background: sceneryName("guild") });
  }
}

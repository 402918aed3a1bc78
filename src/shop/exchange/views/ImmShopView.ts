/*
 * Sets up three currency shops as sub-tabs of one view. Each tab carries its own switch id and a
 * factory that builds its page from a view name and a sell type. On a change of tab the key of the
 * current page goes out with TITLE_CHANGE, which tells listeners which shop is now in front.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SellType } from "@/shop/goods/rules";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { ExchangeSwitch, GrowthShop } from "../protocol";

const SHOPS: readonly Tab[] = [
  {
    key: GrowthShop.Ride,
    label: "exchange_ride",
    switchId: ExchangeSwitch.Ride,
    page: () => new CurrencyShopView("RideShopView", SellType.Ride),
  },
  {
    key: GrowthShop.Blade,
    label: "exchange_blade",
    switchId: ExchangeSwitch.Blade,
    page: () => new CurrencyShopView("BladeShopView", SellType.Blade),
  },
  {
    key: GrowthShop.Talisman,
    label: "exchange_talisman",
    switchId: ExchangeSwitch.Talisman,
    page: () => new CurrencyShopView("TalismanShopView", SellType.Talisman),
  },
];

/** The exchange of what a player gathers while away for the needs of mounts, blades and talismans. */
export class ImmShopView extends SubTabView {
  constructor() {
    super("ImmShopView", SHOPS);
    this.on("change", () => {
      const shop = this.pager.current?.key;
      // There may be no current page, and then no title is sent. The test for a number also
      // narrows the key to what the event carries.
      if (typeof shop === "number") DispatcherManager.dispatch(GEvent.TITLE_CHANGE, shop);
    });
  }
}

/*
 * Lists the packs of the realm category under a banner. The view picks the category and the row
 * class changes only the title, naming the realm that the pack belongs to.
 */
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { realmRows } from "@/guide/achievement/rules";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import { pageBanner } from "@/widgets/theme";
import { TurnupPacks } from "../../protocol";

class TurnupPackageItem extends GiftPackItem {
  protected override titleOf({ value1 = 0 }: GiftPackTemp): string {
    // The realm is found through `value1`; if there is no current row for it, the title is built
    // with an empty name instead of failing.
    return Language.getString("turnup_realm_pack", realmRows(value1).current?.name ?? "");
  }
}

/** The packs that are sold to whoever has reached a realm. */
export class TurnupPackageView extends PackListView {
  constructor() {
    super("TurnupPackageView", { banner: () => pageBanner("turnup_package_jpg"), row: TurnupPackageItem });
  }

  protected override packs() {
    return IndulgenceGiftCate.instance.getMasTypeTempByMas(TurnupPacks.Realm);
  }
}

/*
 * Lists the realm packs as rewards under a banner, sorted by the rule that App.directBuy supplies.
 * The row class titles each with its realm and leaves the note empty.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { realmPacks, realmRows } from "@/guide/achievement/rules";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import { pageBanner } from "@/widgets/theme";

class TurnupRewardItem extends GiftPackItem {
  protected override titleOf({ value1 = 0 }: GiftPackTemp): string {
    return Language.getString("achievement_reach", realmRows(value1).current?.name ?? "");
  }

  protected override noteOf(): string {
    return "";
  }
}

/** What the player may claim for each realm. */
export class TurnupRewardView extends PackListView {
  constructor() {
    super("TurnupRewardView", { banner: () => pageBanner("turnup_reward_jpg"), row: TurnupRewardItem });
  }

  protected override packs() {
    // toSorted returns a new array, so the one that realmPacks hands out keeps its order for other
    // callers.
    return realmPacks().toSorted(App.directBuy.turnupRewardSort);
  }
}

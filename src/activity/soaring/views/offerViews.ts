import { App } from "@/core/App";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { isListed } from "../../purchase/isListed";
import { SouthRelicPackItem } from "../../purchase/views/SouthRelicPackItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** The race's packs, those to take first. Some show only once others have been bought. */
export class SoaringGiftView extends FunnyBagView {
  constructor() {
    super("SoaringGiftView", SouthRelicPackItem);
  }
}

/** The race's special offers, all of them from the start. */
export class SoaringPackageView extends FunnyBagView {
  constructor() {
    super("SoaringPackageView", SouthRelicPackItem);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList.filter((tier) => isListed(tier)).toSorted(App.funny.bagListSortFunc);
  }
}

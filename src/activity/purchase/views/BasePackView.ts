import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView, type TierRowClass } from "../../tiers/views/FunnyBagView";
import { isListed } from "../isListed";
import { SouthRelicPackItem } from "./SouthRelicPackItem";

/** The page of an activity whose tiers are packs for sale. They keep their places until they are sold out. */
export class BasePackView extends FunnyBagView {
  constructor(id = "BasePackView", row: TierRowClass = SouthRelicPackItem) {
    super(id, row);
  }

  protected override tiersOf({ bagList, bagListSortFunc2 }: FunnyVo): FunnyBagVo[] {
    return bagList.filter((tier) => tier.getP8IsReach() && isListed(tier)).toSorted(bagListSortFunc2);
  }
}

import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";

/** The flowers that every day brings. They keep their places until they are taken. */
export class FlowerDayGift extends FunnyBagView {
  constructor() {
    super("FlowerDayGift");
  }

  protected override tiersOf({ bagList, bagListSortFunc2 }: FunnyVo): FunnyBagVo[] {
    return bagList.toSorted(bagListSortFunc2);
  }
}

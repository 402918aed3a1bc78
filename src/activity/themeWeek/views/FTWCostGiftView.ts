import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { BasePackView } from "../../purchase/views/BasePackView";

/** The packs that the native iOS build of the morvan channel never offers. */
const WITHHELD = { value: 2, fromPrice: 998 };

const isWithheld = (tier: FunnyBagVo): boolean => {
  const { value = 0, p1 = 0 } = tier.getConditionInfo() ?? {};
  return value === WITHHELD.value && p1 >= WITHHELD.fromPrice;
};

/** The packs of a theme week. */
export class FTWCostGiftView extends BasePackView {
  constructor() {
    super("FTWCostGiftView");
  }

  protected override tiersOf(activity: FunnyVo): FunnyBagVo[] {
    const isMorvan = PlatformSnKey.isMorvanIosNative();
    return super.tiersOf(activity).filter((tier) => !isMorvan || !isWithheld(tier));
  }
}

import { fillPlaceholders } from "@/core/text/Language";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** The tiers of a free pass in their own order. It opens at the first that can be claimed. */
export class FunnyFlgView2 extends FunnyBagView {
  constructor() {
    super("FunnyFlgView2");
  }

  pageShown(): void {
    const { itemGroup } = this.parts;
    itemGroup.scrollToIndex(
      Math.max(
        0,
        itemGroup.items.findIndex(({ status }) => status === TierStatus.Claimable),
      ),
      "start",
    );
  }

  /** What the goals count. */
  protected override headingOf({ backname, actData }: FunnyVo): string {
    return fillPlaceholders(backname, [actData.p1]);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList.filter((tier) => tier.getP8IsReach());
  }
}

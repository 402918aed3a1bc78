import { App } from "@/core/App";
import { groupBy } from "@/core/utils/lists";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

const goalOf = (tier: FunnyBagVo) => tier.getConditionInfo()?.value ?? 0;

/** Of each line of tasks, the next that has not been claimed; the last one stays. */
export class FunnyChaosFeedbackView extends FunnyBagView {
  constructor() {
    super("FunnyChaosFeedbackView");
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    const lines = groupBy(bagList, (tier) => tier.getConditionInfo()?.p3 ?? 0);
    return Object.values(lines)
      .map((tiers) => tiers.toSorted((a, b) => goalOf(a) - goalOf(b)))
      .flatMap((tiers) => tiers.find(({ status }) => status !== TierStatus.Claimed) ?? tiers.at(-1) ?? [])
      .toSorted(App.funny.bagListSortFunc4);
  }
}

import type { FunnyVo } from "@/activity/model/FunnyVo";
import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";
import { Language } from "@/core/text/Language";

/** Gifts for the best place that the player has held among those who send flowers. */
export class FlowerGiftRankView extends FunnyBagView {
  constructor() {
    super("FlowerGiftRankView");
  }

  protected override headingOf({ actData }: FunnyVo): string {
    return Language.getString("flower_best_place", actData.p1 || Language.getString("public042"));
  }
}

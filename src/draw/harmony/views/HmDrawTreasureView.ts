import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { FunnyBagItem } from "@/activity/tiers/views/FunnyBagItem";
import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";
import { App } from "@/core/App";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { HARMONY_BANNER } from "../protocol";

/** Leads to the draw until its tier is reached. */
export class HmDrawTreasureItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    return { ...super.entryOf(tier), goKey: "mb_26" };
  }
}

/** What many draws bring besides their prizes. */
export class HmDrawTreasureView extends FunnyBagView {
  constructor() {
    super("HmDrawTreasureView", HmDrawTreasureItem);
    this.parts.banner.type = HARMONY_BANNER.treasure;
  }

  protected override initView(): void {
    this.funnyData = App.funny.getHmDrawTreasureFunnyVo();
  }
}

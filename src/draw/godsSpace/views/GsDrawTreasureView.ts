/*
 * Shows the treasure activity of the gods' space in the shared bag view, with the rows of the
 * harmony treasure page and a banner of its own. The activity is looked up in initView, and the
 * heading takes its number from p1.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { HmDrawTreasureItem } from "@/draw/harmony/views/HmDrawTreasureView";
import { GODS_BANNER } from "../protocol";

/** What many draws of the gods' space bring besides their prizes. */
export class GsDrawTreasureView extends FunnyBagView {
  constructor() {
    super("GsDrawTreasureView", HmDrawTreasureItem);
    this.parts.banner.type = GODS_BANNER.treasure;
  }

  protected override initView(): void {
    this.funnyData = App.funny.getGsDrawTreasureFunnyVo();
  }

  protected override headingOf({ actData }: FunnyVo): string {
    return Language.getString("gods_space_2", actData.p1);
  }
}

/*
 * Turns the harmony charge page into that of the gods' space. The view and its rows each look up
 * the activity, and both must return the same one, or the rows would not match their page.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { HmDrawChargeItem, HmDrawChargeView } from "@/draw/harmony/views/HmDrawChargeView";
import { GODS_BANNER } from "../protocol";

class GsDrawChargeItem extends HmDrawChargeItem {
  protected override getFunnyVo(): FunnyVo | undefined {
    return App.funny.getGsDrawChargeFunnyVo();
  }
}

/** What the day's payments bring to the draw of the gods' space. */
export class GsDrawChargeView extends HmDrawChargeView {
  constructor() {
    super("GsDrawChargeView", GsDrawChargeItem);
    this.parts.banner.type = GODS_BANNER.charge;
  }

  protected override getFunnyVo(): FunnyVo | undefined {
    return App.funny.getGsDrawChargeFunnyVo();
  }

  protected override updateView(activity: FunnyVo): void {
    super.updateView(activity);
    // Takes the end time from the activity just shown, so the label changes together with the
    // page.
    this.parts.timeLab.endSecond = activity.endTime;
  }
}

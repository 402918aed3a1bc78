import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";
import { App } from "@/core/App";

/** The activity that rewards draws of the moon box. */
export class MoonTreasureFunnyView extends FunnyBagView {
  constructor() {
    super("MoonTreasureFunnyView");
  }

  protected override initView(): void {
    [this.funnyData] = App.funny.getMoonTreasureFunny();
  }
}

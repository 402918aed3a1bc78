/*
 * Shows the single activity handed to `preData`, then passes its first bag to `setViewPop`.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { ActivityPop } from "@/shop/showcase/ActivityPop";
import { pushArt } from "../pushArt";

/** The window of a pack that an activity pushes. */
export class PushPackFrame2 extends ActivityPop {
  constructor() {
    super("PushPackFrame2", { titleKey: "directbuy18", backdrop: pushArt("activity") });
  }

  override preData(activity: FunnyVo): void {
    this.offers = [activity];
  }

  protected override initData(): void {
    // The parent's setup runs first; an activity without bags skips the call below.
    super.initData();
    const bag = this.offer?.bagList[0];
    if (bag) App.fpPack.setViewPop(bag);
  }
}

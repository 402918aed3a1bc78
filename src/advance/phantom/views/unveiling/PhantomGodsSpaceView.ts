/*
 * Reuses the demon unveiling page for one fixed row, GODS_SPACE. It swaps the scenery, the seal
 * and the source of the row, and inherits drawing, tapping and the burst.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { DisplayQuality } from "@/core/settings/protocol";
import { GODS_SPACE } from "../../PhantomState";
import { PhantomSwitch } from "../../protocol";
import { PhantomXianDemonView } from "./PhantomXianDemonView";

/** The last unveiling, which opens the gods space. */
export class PhantomGodsSpaceView extends PhantomXianDemonView {
  constructor() {
    super(
      "PhantomGodsSpaceView",
      "phantom_space",
      App.gamesetting.isHigher(DisplayQuality.High) ? StaticData.FRAME_BONE2 : "",
    );
  }

  protected override getTemp(): UpgradeTemp | undefined {
    // There is no fallback here: on undefined, updateView returns early and draws nothing.
    return App.phd.god.getNextTemp2(GODS_SPACE);
  }

  protected override initData(): void {
    super.initData();
    App.openfeatures.unveil(PhantomSwitch.GodsSpace);
  }
}

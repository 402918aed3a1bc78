import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { DisplayQuality } from "@/core/settings/protocol";
import { GODS_SPACE } from "../../PhantomState";
import { PhantomSwitch } from "../../protocol";
import { PhantomXianDemonView } from "./PhantomXianDemonView";

/** The last unveiling, which opens the gods space. */
export class PhantomGodsSpaceView extends PhantomXianDemonView {
  constructor() {
    super("PhantomGodsSpaceView", "phantom_space");
  }

  protected override getTemp(): UpgradeTemp | undefined {
    return App.phd.god.getNextTemp2(GODS_SPACE);
  }

  protected override initData(): void {
    super.initData();
    this.parts.seal.visible = App.gamesetting.isHigher(DisplayQuality.High);
    App.openfeatures.unveil(PhantomSwitch.GodsSpace);
  }
}

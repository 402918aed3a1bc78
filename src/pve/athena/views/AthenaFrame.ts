/*
 * Wraps the main view in a full-screen frame and hands it the tab that is asked for. A tab reaches
 * `preData` from whoever opens the screen or from `TOG_CHANGE`, and the main view decides when it
 * can be applied.
 */
import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { FILL, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { TabKey } from "@/widgets/kit/Tab";
import { AthenaMainView } from "./AthenaMainView";

const frameSkin = skin("AthenaFrame", () => {
  const mainView = new AthenaMainView().set(FILL);
  const frameGroup = fullFrame("athena_0", { background: sceneryName("athena") }, mainView);
  return { root: frameGroup, parts: { frameGroup, mainView } };
});

/** Athena's screen. It opens with an `AthenaTab`. */
export class AthenaFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  /** What the way back leads to. */
  openParams: readonly unknown[] = [];

  constructor(id: string) {
    super(id, frameSkin);
  }

  override preData(tab?: TabKey): void {
    // Renewed on a `TOG_CHANGE` as well, so the way back leads to the tab last asked for.
    this.openParams = [tab];
    this.parts.mainView.preData(tab);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.TOG_CHANGE, this.preData);
  }
}

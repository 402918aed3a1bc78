import { App } from "@/core/App";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { FILL, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import type { CampTemp } from "../../campaign/camps";
import type { OutputCampMode } from "../OutputCampMode";
import { CampFloorView } from "./CampFloorView";

const frameSkin = (mode: OutputCampMode) =>
  skin("CampFloorFrame", () => {
    const playView = new CampFloorView(mode).set(FILL);
    const frameGroup = fullFrame("", {}, playView);
    return { root: frameGroup, parts: { frameGroup, playView } };
  });

/** The screen of a single camp. It opens with the camp's id. */
export abstract class CampFloorFrame extends BaseFrame<PartsOf<ReturnType<typeof frameSkin>>> {
  /** What the way back leads to. */
  openParams: readonly unknown[] = [];

  /** @param scenery The picture behind the camps of an area. */
  constructor(
    mode: OutputCampMode,
    private readonly scenery: (camp: CampTemp) => string,
  ) {
    super(mode.frame, frameSkin(mode));
  }

  override preData(campId: number): void {
    const camp = App.campaign.getCampById(campId);
    if (!camp) return;
    this.openParams = [campId];
    this.title = camp.title ?? "";
    this.parts.frameGroup.changeSkin(this.scenery(camp));
    this.parts.playView.preData(camp);
  }
}

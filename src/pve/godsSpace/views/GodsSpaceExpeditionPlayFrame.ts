import { App } from "@/core/App";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { FILL, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { GodsSpaceExpeditionPlayView } from "./GodsSpaceExpeditionPlayView";

const frameSkin = skin("GodsSpaceExpeditionPlayFrame", () => {
  const playView = new GodsSpaceExpeditionPlayView().set(FILL);
  const frameGroup = fullFrame("gods_space_camps", { background: sceneryName("gods_space") }, playView);
  return { root: frameGroup, parts: { frameGroup, playView } };
});

/** A camp of the gods' space. It opens with the camp's id. */
export class GodsSpaceExpeditionPlayFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  /** What the way back leads to. */
  openParams: readonly unknown[] = [];

  constructor(id: string) {
    super(id, frameSkin);
  }

  override preData(campId: number): void {
    const camp = App.campaign.getCampById(campId);
    if (!camp) return;
    this.openParams = [campId];
    this.title = camp.title ?? "";
    this.parts.playView.preData(camp);
  }
}

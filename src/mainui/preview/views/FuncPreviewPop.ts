/*
 * Frames a FuncRewardView as a popup and passes it the function to feature. The inner view fills
 * and refreshes itself, so the popup keeps no state of its own.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { FuncRewardView } from "./FuncRewardView";

const funcPreviewPopSkin = skin("FuncPreviewPop", () => {
  const rewardView = new FuncRewardView().set({ flex: 1 });
  const frameGroup = popGroup("func_preview_title", { width: 510, height: 620 }, rewardView);
  return { root: frameGroup, parts: { frameGroup, rewardView } };
});

/** Tells of a function to look forward to, while the player is about something else. */
export class FuncPreviewPop extends BasePopFrame<PartsOf<typeof funcPreviewPopSkin>> {
  constructor() {
    super("FuncPreviewPop", funcPreviewPopSkin);
  }

  /**
   * Without a switchId the inner view falls back to the next function to open.
   */
  override preData(switchId?: number): void {
    this.parts.rewardView.preData(switchId);
  }
}

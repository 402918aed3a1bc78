/*
 * Puts a BaseChatView into a pop-up frame and passes on the plot type.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseChatView } from "./BaseChatView";

const popSkin = skin("AthenaChatPop", () => {
  const chatView = new BaseChatView();
  const frameGroup = popGroup("athena_3", { width: 520 }, chatView);
  return { root: frameGroup, parts: { frameGroup, chatView } };
});

/** A conversation in a window. It opens with a `PlotType`. */
export class AthenaChatPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaChatPop", popSkin);
  }

  override preData(plotType: number): void {
    // Starts the chat at once if the view is set up. Otherwise the type is kept until its
    // `initData` runs.
    this.parts.chatView.setData(plotType);
  }
}

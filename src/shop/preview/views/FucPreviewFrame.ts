import { PREVIEW_FRAME } from "@/mainui/preview/protocol";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The functions to come, in the tabs that features add. */
export class FucPreviewFrame extends TabFrame {
  constructor() {
    super(PREVIEW_FRAME, [], { background: sceneryName("func_preview") });
  }
}

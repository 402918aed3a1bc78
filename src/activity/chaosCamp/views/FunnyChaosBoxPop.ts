import { PreviewFrame } from "@/widgets/tips/PreviewFrame";

/** What waits on the next great floor. It opens with the goods. */
export class FunnyChaosBoxPop extends PreviewFrame {
  constructor() {
    super("FunnyChaosBoxPop", "public107", "climbstairs_16");
  }
}

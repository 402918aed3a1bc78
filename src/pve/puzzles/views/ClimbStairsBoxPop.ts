import { PreviewFrame } from "@/widgets/tips/PreviewFrame";

/** What the next tower pays whoever climbs it. It opens with the goods. */
export class ClimbStairsBoxPop extends PreviewFrame {
  constructor() {
    super("ClimbStairsBoxPop", "public107", "climbstairs_16");
  }
}

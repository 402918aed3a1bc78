import { FrameBarrageView } from "@/social/barrage/views/FrameBarrageView";
import { TIME_COMMENTS } from "../protocol";

/** Who has felled a boss of time of late. */
export class TimeBossBarrageView extends FrameBarrageView {
  constructor() {
    super("TimeBossBarrageView", TIME_COMMENTS);
  }
}

import { FrameBarrageView } from "@/social/barrage/views/FrameBarrageView";
import { FIELD_COMMENTS } from "../protocol";

/** What others have won from the field bosses, over their page. */
export class FieldBarrageView extends FrameBarrageView {
  constructor() {
    super("FieldBarrageView", FIELD_COMMENTS);
  }
}

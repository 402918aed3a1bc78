import { headFrames } from "../Portraits";
import { PortraitView } from "./PortraitView";

/** The role frame's tab of head frames. */
export class HeadBoxView extends PortraitView {
  constructor() {
    super("HeadBoxView", headFrames);
  }
}

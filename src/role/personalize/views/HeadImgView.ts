import { heads } from "../Portraits";
import { PortraitView } from "./PortraitView";

/** The role frame's tab of heads. */
export class HeadImgView extends PortraitView {
  constructor() {
    super("HeadImgView", heads);
  }
}

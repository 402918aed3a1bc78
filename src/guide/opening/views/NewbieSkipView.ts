import { Component, type PartsOf } from "@/engine";
import { newbieSkipSkin } from "./NewbieSkipView.skin";

/** The way out of the opening scene. */
export class NewbieSkipView extends Component<PartsOf<typeof newbieSkipSkin>> {
  constructor(skip: () => void) {
    super(newbieSkipSkin);
    this.parts.skipOpeningBtn.on("tap", skip);
  }
}

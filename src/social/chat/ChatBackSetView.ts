import { PortraitView } from "@/role/personalize/views/PortraitView";
import { chatFrames } from "./chatFrames";

/** The role frame's tab of the bubbles behind the player's lines. */
export class ChatBackSetView extends PortraitView {
  constructor() {
    super("ChatBackSetView", chatFrames);
  }
}

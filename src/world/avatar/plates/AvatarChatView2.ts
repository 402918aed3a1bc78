import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { avatarChatSkin, type SpeakerSide } from "./AvatarChatView2.skin";

/** The speech bubble that a screen puts over a figure. A tap dismisses it. */
export class AvatarChatView2 extends BaseUI<PartsOf<ReturnType<typeof avatarChatSkin>>> {
  /** @param width At most. */
  constructor(width = 180, speaker: SpeakerSide = "left") {
    super("AvatarChatView2", avatarChatSkin(width, speaker));
    this.visible = false;
    this.onTap(this, () => this.setContent(""));
    this.parts.show_mc.on("complete", () => this.setContent(""));
  }

  setContent(text = ""): void {
    const { desc, show_mc } = this.parts;
    desc.text = text;
    this.visible = text !== "";
    if (this.visible) show_mc.play();
    else show_mc.stop();
  }
}

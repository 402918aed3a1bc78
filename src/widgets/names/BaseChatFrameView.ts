/*
 * Puts a decoration behind a message and fits it to the asked size: an animation where
 * `isEffectFeature` says that the frame has one, else a still picture.
 */
import { App } from "@/core/App";
import { DecorationType } from "@/core/player/DecorationType";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { builder } from "../builder";
import { EffectData } from "../effects/EffectData";
import { Decoration } from "./Decoration";

export const PLAIN_FRAME = 1;
/** The art of every chat frame stretches here. */
const GRID = { x: 75, y: 43, width: 10, height: 26 };

/** The bubble behind a chat message. */
export class BaseChatFrameView extends BaseUI {
  override touchChildren = false;
  private readonly chatframeIcon = this.addChild(new Decoration(GRID));

  constructor() {
    super("BaseChatFrameView");
  }

  setData(frameId?: number | string, width = 420, height = 80): void {
    // A missing id, 0 or text that is no number falls back to the plain frame; the text "7" counts
    // as 7.
    const sub = Number(frameId) || PLAIN_FRAME;
    this.width = width;
    this.height = height;
    this.chatframeIcon.fit({ width, height });
    if (App.player.isEffectFeature(DecorationType.ChatFrame, sub)) {
      this.chatframeIcon.showAnimation(EffectData.getEffectFeature(DecorationType.ChatFrame, sub));
    } else {
      this.chatframeIcon.showPicture(IconManager.getChatFrameIcon(sub));
    }
  }
}

export const chatFrame = builder(BaseChatFrameView);

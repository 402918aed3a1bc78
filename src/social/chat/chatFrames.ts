/*
 * Tells the shared frames code how far each chat bubble has come and which one is in use, both
 * from one dictionary in the chat model.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Frames } from "@/role/personalize/Portraits";
import { PortraitPart } from "@/role/personalize/protocol";
import { PLAIN_PORTRAIT } from "@/role/personalize/rules";

/** The bubbles behind the player's chat lines. */
class ChatFrames extends Frames {
  readonly event = GEvent.CHAT_FRAME_CHANGE;

  gradeOf({ sonType }: UpgradeTemp): number {
    return App.chat.activateChatFrameDic[sonType] ?? 0;
  }

  /**
   * While `use` is missing or 0, the plain one counts as in use.
   */
  isInUse({ sonType }: UpgradeTemp): boolean {
    return sonType === (App.chat.activateChatFrameDic.use || PLAIN_PORTRAIT);
  }
}

export const chatFrames = new ChatFrames(PortraitPart.ChatFrame);

import { request } from "@/core/net/messages";
import { DecorationType } from "@/core/player/DecorationType";

/** The master types of what a player adorns a portrait and the chat with. */
export const PortraitPart = {
  Head: DecorationType.Head,
  Frame: DecorationType.HeadFrame,
  ChatFrame: DecorationType.ChatFrame,
  /** They are owned, and none is in use. */
  Emoticon: 144,
} as const;
export type PortraitPart = (typeof PortraitPart)[keyof typeof PortraitPart];

/** The answers are pushes of all that is owned of the part. */
export const PortraitRequest = {
  /** Activates or raises. It names the grade wanted, so that a repeated request does nothing. */
  raise: request<[part: PortraitPart, sonType: number, grade: number]>(30901),
  use: request<[part: PortraitPart, sonType: number]>(30902),
};

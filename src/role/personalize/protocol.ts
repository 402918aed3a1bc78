import { request } from "@/core/net/messages";
import { DecorationType } from "@/core/player/DecorationType";

/** The master types of the two parts of a portrait. */
export const PortraitPart = { Head: DecorationType.Head, Frame: DecorationType.HeadFrame } as const;
export type PortraitPart = (typeof PortraitPart)[keyof typeof PortraitPart];

/** The answers are the player's pushes of heads and of head frames. */
export const PortraitRequest = {
  /** Activates or raises. It names the grade wanted, so that a repeated request does nothing. */
  raise: request<[part: PortraitPart, sonType: number, grade: number]>(30901),
  use: request<[part: PortraitPart, sonType: number]>(30902),
};

import { Slot } from "@/core/features/Slot";

/** The made-up chatter of a chapter. The opening is chapter 0. */
export const barrageSlot = new Slot<(chapter: number) => void>("starting the bullet comments");
export const robotChatSlot = new Slot<(chapter: number) => void>("starting the robots' chat");
